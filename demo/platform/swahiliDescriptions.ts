/** Swahili translations of the descriptions in the catalogue, by their English text. `{}` is a placeholder for any text. */
export const swahiliDescriptions: Record<string, string> = {
  // Films
  'The last lighthouse keeper of a working port has one month before the lamp goes electric. Then a crane driver with a secret starts answering her signals, one flash at a time. A warm film about the people who stay awake so that others come home.':
    'Mlinzi wa mwisho wa mnara wa taa bandarini amebakiwa na mwezi mmoja kabla taa haijawa ya umeme. Ndipo dereva wa kreni mwenye siri anaanza kujibu ishara zake, mwako mmoja baada ya mwingine. Filamu inayogusa moyo kuhusu wanaokesha ili wengine wafike nyumbani.',
  'Ninety-one passengers board the last crossing of the night. Ninety-two are on the list at dawn. The ship’s young purser has until the harbour mouth to find out who was never there.':
    'Abiria tisini na mmoja wanapanda feri ya mwisho ya usiku. Alfajiri, orodha ina majina tisini na mawili. Karani kijana wa meli ana muda hadi lango la bandari kugundua ni nani ambaye hakuwahi kuwepo.',
  'Every hundred years the summit turns clear as glass, and whoever stands on it sees the whole of their life at once. Two rivals set out with one rope, three days of bread and no intention of sharing the view.':
    'Kila baada ya miaka mia moja kilele hung’aa kama kioo, na anayesimama juu yake huyaona maisha yake yote kwa mara moja. Mahasimu wawili wanaanza safari wakiwa na kamba moja, mkate wa siku tatu, na bila nia yoyote ya kugawana mandhari.',
  'The vault opens for eleven seconds a year. The crew that built it wants back in, the bank that forgot it wants it sold, and the woman with the key has just handed in her notice.':
    'Chumba cha hazina hufunguka kwa sekunde kumi na moja kwa mwaka. Waliokijenga wanataka kurudi ndani, benki iliyokisahau inataka kukiuza, na mwanamke mwenye ufunguo ametoka kuacha kazi.',
  'A courier, a cracked radiator and eight hundred kilometres of nothing. What she carries is worth more than the truck that follows her, and the next petrol station closed in 1987.':
    'Mjumbe mmoja, rejeta yenye ufa na kilomita mia nane za nyika tupu. Anachobeba kina thamani kubwa kuliko lori linalomfuata, na kituo kijacho cha mafuta kilifungwa mwaka 1987.',
  'It rains for forty days, the buses stop, and two strangers share one umbrella and a flooded flat above a tailor’s shop. By the time the sun returns neither of them wants it to.':
    'Mvua inanyesha siku arobaini, mabasi yanasimama, na watu wawili wasiojuana wanatumia mwavuli mmoja na chumba kilichofurika maji juu ya duka la fundi cherehani. Jua linaporudi, hakuna hata mmoja wao anayelitaka.',
  'The station’s ninth crew was sent up to switch off the lights. Instead they find the eighth crew’s garden in flower, the table laid for ten, and a voice on the radio that asks what kept them.':
    'Kikosi cha tisa kilitumwa kwenye kituo cha angani ili kuzima taa. Badala yake kinakuta bustani ya kikosi cha nane ikichanua, meza ikiwa imeandaliwa kwa watu kumi, na sauti redioni inayouliza kwa nini wamechelewa.',
  'One waterhole, one dry season, and everybody who depends on it. Filmed in the first hour of light on two hundred mornings, from the elephant who remembers the way to the frog who slept through it all.':
    'Bwawa moja, kiangazi kimoja, na wote wanaolitegemea. Imerekodiwa katika saa ya kwanza ya mwanga kwa asubuhi mia mbili, kuanzia tembo anayeikumbuka njia hadi chura aliyelala muda wote.',
  'The line to Kisima was pulled up thirty years ago. Tonight, at ten past two, the signal turned green. A retired stationmaster puts on his cap and goes to see who is arriving.':
    'Reli ya Kisima iling’olewa miaka thelathini iliyopita. Usiku huu, saa nane na dakika kumi, taa ya ishara imewaka kijani. Mkuu wa stesheni mstaafu anavaa kofia yake na kwenda kuona ni nani anayewasili.',
  'On the night of the river festival every lantern carries a wish downstream. Ten-year-old Ling follows hers to see where they go, and finds the small, overworked office that answers them.':
    'Usiku wa tamasha la mto, kila taa ya karatasi hubeba ombi na kuelea nalo. Ling, mwenye miaka kumi, anaifuata yake ili aone zinakoenda, na kuikuta ofisi ndogo iliyoelemewa na kazi ya kujibu maombi hayo.',
  'A whale sings a new song off the coast, and within two years every whale in the ocean knows it. Follow the melody from the coral shallows to the dark, where it is heard a thousand kilometres away.':
    'Nyangumi anaimba wimbo mpya karibu na pwani, na ndani ya miaka miwili kila nyangumi baharini anaujua. Fuata wimbo huo kutoka kwenye matumbawe hadi kwenye giza la kina, ambako husikika umbali wa kilomita elfu moja.',
  'Three cousins, one stolen aerial and a water tank with perfect acoustics. Their pirate station was meant to last a weekend. Then the whole block started asking for songs, and the police for dedications.':
    'Binamu watatu, antena moja ya wizi na tangi la maji lenye mwangwi safi. Redio yao ya siri ilipaswa kudumu wikendi moja tu. Kisha mtaa mzima ukaanza kuomba nyimbo, na polisi wakaanza kutuma salamu.',
  'A radio operator walks out of the polar night with forty dogs’ worth of stories and no dogs. The woman sent to bring him home needs him to remember which way he came from.':
    'Mwendesha redio anatokea kwenye usiku wa ncha ya dunia akiwa na hadithi za mbwa arobaini, lakini bila mbwa hata mmoja. Mwanamke aliyetumwa kumrudisha nyumbani anahitaji akumbuke alikotoka.',
  'The wind arrives on Tuesday. By Thursday the whole town is on its roofs, the school is empty, and eight-year-old Kavya has entered the great kite fight with her father’s best shirt.':
    'Upepo unafika Jumanne. Kufikia Alhamisi mji mzima uko juu ya mapaa, shule haina mtu, na Kavya, mwenye miaka minane, ameingia kwenye pambano kuu la tiara akitumia shati bora la baba yake.',
  'It opens when the moon is full and sells only things that people have lost. Samira came for her brother’s laugh. The stallholder would like to know what she is ready to lose for it.':
    'Hufunguliwa mwezi unapokuwa mpevu, na huuza tu vitu ambavyo watu wamevipoteza. Samira amekuja kutafuta kicheko cha kaka yake. Mwenye kibanda angependa kujua yuko tayari kupoteza nini kwa ajili ya hicho.',
  'A conductor loses his hearing a month before the concert of his life. The caretaker’s daughter, who never had any, offers to teach him what music looks like.':
    'Kiongozi wa okestra anapoteza uwezo wa kusikia mwezi mmoja kabla ya tamasha kubwa zaidi maishani mwake. Binti wa mtunza jengo, ambaye hajawahi kusikia, anajitolea kumfundisha jinsi muziki unavyoonekana.',
  'He told his fiancée’s family that he dances. They answered that the wedding has a contest. Six weeks, one very patient grandmother, and a pair of shoes that do not match.':
    'Aliiambia familia ya mchumba wake kwamba anajua kucheza dansi. Wakajibu kwamba harusini kutakuwa na mashindano. Wiki sita, bibi mmoja mwenye subira kubwa, na jozi ya viatu visivyolingana.',
  'The drought brings back the village that was drowned for the dam: first the bell tower, then the roofs, then the light in the window of number nine.':
    'Ukame unakirudisha kijiji kilichozamishwa kwa ajili ya bwawa: kwanza mnara wa kengele, kisha mapaa, kisha mwanga kwenye dirisha la nyumba namba tisa.',

  // Series and their episodes
  'Inspector Tatu Omari knows the island’s tides better than its people. When the spring flood leaves a sealed boat on the steps of the town hall, she learns that both keep what they are given, and both give it back.':
    'Inspekta Tatu Omari anaijua bahari ya kisiwa hiki kuliko anavyowajua watu wake. Mafuriko yanapoacha mashua iliyofungwa kwenye ngazi za ukumbi wa mji, anajifunza kwamba bahari na watu hutunza wanachopewa, na wote hukirudisha.',
  'A boat without a name is found on the town hall steps, locked from the inside.':
    'Mashua isiyo na jina inakutwa kwenye ngazi za ukumbi wa mji, imefungwa kwa ndani.',
  'The only man who could have steered it has not left his house in nine years.':
    'Mtu pekee ambaye angeweza kuiendesha hajatoka nyumbani kwake kwa miaka tisa.',
  'Tatu follows the cargo list and finds her own signature on it.':
    'Tatu anafuatilia orodha ya mizigo na kuikuta sahihi yake mwenyewe.',
  'A witness goes swimming. His clothes are folded too neatly.':
    'Shahidi anakwenda kuogelea. Nguo zake zimekunjwa vizuri kupita kiasi.',
  'Somebody has been keeping the old lighthouse lit, one night in every seven.':
    'Kuna mtu amekuwa akiuwasha mnara wa taa wa zamani, usiku mmoja kati ya saba.',
  'For twenty minutes nothing moves. It is all the time she needs, or he does.':
    'Kwa dakika ishirini hakuna kinachosogea. Muda huo unamtosha Tatu, au unamtosha mshukiwa.',
  'The oldest family on the island opens its cellar, and its account books.':
    'Familia kongwe zaidi kisiwani inafungua ghala lake la chini, na vitabu vyake vya hesabu.',
  'The diver brings up the wrong chest and the right question.':
    'Mzamiaji anaibuka na sanduku lisilo sahihi na swali lililo sahihi.',
  'With the ferry cancelled, suspects and police share one kitchen.':
    'Feri imefutwa, na washukiwa na polisi wanatumia jiko moja.',
  'It rings at low water. Tonight it rings at high.':
    'Hulia maji yanapokupwa. Usiku huu inalia yakiwa yamejaa.',
  'Everything that was thrown away comes back with the morning.':
    'Kila kilichotupwa kinarudi asubuhi.',
  'A year to the day, the water returns for what it left.':
    'Mwaka mmoja kamili baadaye, maji yanarudi kuchukua yalichoacha.',
  'Tatu is back from the mainland with a limp, a dog and a new case.':
    'Tatu amerudi kutoka bara akichechemea, akiwa na mbwa na kesi mpya.',
  'The weather station has been reporting fair winds for a storm that killed three.':
    'Kituo cha hali ya hewa kilitangaza upepo mwanana wakati wa dhoruba iliyoua watu watatu.',
  'Forty years of duty stamps, and not one of them genuine.':
    'Mihuri ya ushuru ya miaka arobaini, na hakuna hata mmoja ulio halali.',
  'Without instruments, without a witness, she works out where he must have been.':
    'Bila vifaa na bila shahidi, anapiga hesabu ya mahali ambapo mshukiwa lazima alikuwepo.',
  'The case turns, and takes her sergeant with it.': 'Kesi inageuka, na kuondoka na sajenti wake.',
  'What the fishermen cut loose has been catching things on its own.':
    'Wavu ulioachwa na wavuvi umekuwa ukinasa vitu wenyewe.',
  'Someone opened the gate. Someone else closed it.':
    'Kuna aliyelifungua lango. Kuna mwingine aliyelifunga.',
  'The sea goes out further than anyone remembers.':
    'Bahari inakupwa mbali kuliko mtu yeyote anavyokumbuka.',
  'One pot, one market basket, half an hour. Mariam and Dickson cook what the season brings, argue about chilli, and always leave something for the neighbour who just happens to drop in.':
    'Sufuria moja, kikapu kimoja cha sokoni, nusu saa. Mariam na Dickson wanapika kinacholetwa na msimu, wanabishana kuhusu pilipili, na daima wanamwachia kidogo jirani aliyepita tu kwa bahati.',
  '{}, with what the market had this morning. Dickson wants more chilli; Mariam has hidden it.':
    '{}, kwa kilichopatikana sokoni asubuhi hii. Dickson anataka pilipili zaidi; Mariam ameificha.',
  'The mast on the hill has been silent since the war. When it starts to broadcast tomorrow’s news, a village of four hundred has to decide who is allowed to listen.':
    'Mnara wa redio kilimani umekuwa kimya tangu vita. Unapoanza kutangaza habari za kesho, kijiji cha watu mia nne kinapaswa kuamua ni nani anayeruhusiwa kusikiliza.',
  'The school radio picks up a weather report for a day that has not happened.':
    'Redio ya shule inanasa habari za hali ya hewa za siku ambayo bado haijafika.',
  'The baker hears his own name, and closes early.':
    'Mwoka mikate analisikia jina lake, na kufunga duka mapema.',
  'Two people hear the same bulletin. They hear different endings.':
    'Watu wawili wanasikia taarifa ileile. Mwisho wanaousikia ni tofauti.',
  'There is a second mast. It is listening.': 'Kuna mnara wa pili. Unasikiliza.',
  'For one day there is no news at all.': 'Kwa siku moja hakuna habari kabisa.',
  'The last bulletin is addressed to Amara.': 'Taarifa ya mwisho inamhusu Amara.',
  'She sells mangoes, knows everybody’s mother and has never lost an argument. The new police chief has a forensic laboratory. Guess who solves it first.':
    'Anauza maembe, anamjua mama wa kila mtu na hajawahi kushindwa katika mabishano. Mkuu mpya wa polisi ana maabara ya uchunguzi. Kisia ni nani anayetatua kesi kwanza.',
  'The goat is found in an hour. Explaining the goat takes all week.':
    'Mbuzi anapatikana ndani ya saa moja. Kueleza habari za mbuzi kunachukua wiki nzima.',
  'Two grooms, one cake, and somebody has salted the sugar.':
    'Mabwana harusi wawili, keki moja, na kuna mtu ametia chumvi kwenye sukari.',
  'A crate goes to the capital with one mango too many.':
    'Kreti linakwenda mji mkuu likiwa na embe moja la ziada.',
  'Forty singers swear he was there. None of them could see him.':
    'Waimbaji arobaini wanaapa kwamba alikuwepo. Hakuna hata mmoja aliyeweza kumwona.',
  'Everybody on the bus did it. Mama Zawadi was on the bus.':
    'Kila aliyekuwa ndani ya basi alihusika. Mama Zawadi alikuwa ndani ya basi.',
  'The chief’s new machine accuses the chief.':
    'Mashine mpya ya mkuu wa polisi inamshtaki mkuu wa polisi.',
  'Somebody has opened a second mango stall. Across the road.':
    'Kuna mtu amefungua kibanda cha pili cha maembe. Ng’ambo ya barabara.',
  'He pays his rent, waters his plants and does not exist.':
    'Analipa kodi, anamwagilia mimea yake, na hakuna rekodi yoyote kwamba yupo.',
  'A pickpocket returns forty wallets, with interest.':
    'Mwizi wa mifukoni anarudisha pochi arobaini, pamoja na riba.',
  'It was lost in a stew. Six families had seconds.':
    'Ilipotelea kwenye mchuzi. Familia sita ziliongeza sahani ya pili.',
  'The night shift of a hospital that was built for half as many people. Twelve beds, one lift, a generator with moods, and the best jokes are told at four in the morning.':
    'Zamu ya usiku katika hospitali iliyojengwa kwa nusu ya watu inaowahudumia. Vitanda kumi na viwili, lifti moja, jenereta yenye hasira zake, na utani bora husimuliwa saa kumi alfajiri.',
  'Dr Wanjala’s first night begins with somebody else’s mistake.':
    'Usiku wa kwanza wa Dkt. Wanjala unaanza na kosa la mtu mwingine.',
  'The lights go out in the middle of a sentence.': 'Taa zinazimika katikati ya sentensi.',
  'A father who is not on the list brings soup for everyone.':
    'Baba ambaye hayumo kwenye orodha anawaletea wote supu.',
  'There are twelve beds on the ward.': 'Kuna vitanda kumi na viwili wodini.',
  'A quiet night. Nobody says so aloud.':
    'Usiku mtulivu. Hakuna anayethubutu kusema hivyo kwa sauti.',
  'One patient goes home, one nurse does not come back.':
    'Mgonjwa mmoja anakwenda nyumbani, muuguzi mmoja harudi tena.',
  'Tembo is small for an elephant and big for everything else. With Twiga, who sees far, and Panya, who fits anywhere, there is no puddle too deep and no nap too short.':
    'Tembo ni mdogo kwa ndovu na mkubwa kwa kila kitu kingine. Akiwa na Twiga, anayeona mbali, na Panya, anayeenea popote, hakuna dimbwi lenye kina kupita kiasi wala usingizi mfupi kupita kiasi.',
  'Is it a puddle or is it a lake? Somebody has to jump in.':
    'Ni dimbwi au ni ziwa? Lazima mtu aruke ndani.',
  'They were here yesterday. Everyone looks under a leaf.':
    'Jana yalikuwepo. Kila mtu anatazama chini ya jani.',
  'The smallest friend finds the biggest drum.':
    'Rafiki mdogo kuliko wote anapata ngoma kubwa kuliko zote.',
  'It does not want to get up. Neither does Tembo.': 'Halitaki kuamka. Tembo pia hataki.',
  'It is hard to hide behind a tree when you are an elephant.':
    'Ni vigumu kujificha nyuma ya mti ukiwa tembo.',
  'Three friends, one ribbon, and it keeps getting longer.':
    'Marafiki watatu, utepe mmoja, na unazidi kuwa mrefu.',
  'Somebody in the valley says everything twice.': 'Kuna mtu bondeni anayerudia kila neno.',
  'They count them all. Nearly.': 'Wanazihesabu zote. Karibu zote.',
  'Whose is it? {} asks everybody, twice.': 'Ni ya nani? {} anauliza kila mtu, mara mbili.',
  'Zanzibar, 1911. A widow inherits a bankrupt dye works and a recipe that three empires would like to own. Her answer is a blue that nobody has seen before, and a price that nobody has paid.':
    'Zanzibar, 1911. Mjane anarithi kiwanda cha rangi kilichofilisika na siri ambayo himaya tatu zingependa kuimiliki. Jibu lake ni buluu ambayo hakuna aliyewahi kuiona, na bei ambayo hakuna aliyewahi kuilipa.',
  'Forty days of waiting, and the colour is wrong. Then it dries.':
    'Siku arobaini za kusubiri, na rangi si sahihi. Kisha inakauka.',
  'He offers twice the price for half the truth.': 'Anatoa bei mara mbili kwa nusu ya ukweli.',
  'The ships leave on Friday, with or without the cloth.':
    'Meli zinaondoka Ijumaa, zikiwa na kitambaa au bila.',
  'You can tell who works for her. So can her enemies.':
    'Unaweza kuwatambua wanaomfanyia kazi. Adui zake pia wanaweza.',
  'Four people know a quarter each. One of them is selling.':
    'Watu wanne wanajua robo kila mmoja. Mmoja wao anauza.',
  'The house burns blue.': 'Nyumba inawaka moto wa buluu.',
  'Two keepers, one lamp and a logbook in a third handwriting. The supply boat comes on Thursdays, if it comes.':
    'Walinzi wawili, taa moja na daftari lenye mwandiko wa mtu wa tatu. Mashua ya mahitaji huja Alhamisi, ikija.',
  'The entry is dated tomorrow, and the ink is still wet.':
    'Maandishi yana tarehe ya kesho, na wino bado haujakauka.',
  'The boat brings oil, flour and somebody whom nobody has ordered.':
    'Mashua inaleta mafuta, unga na mtu ambaye hakuna aliyemwagiza.',
  'The lamp goes out for nine minutes. Nine ships remember it.':
    'Taa inazimika kwa dakika tisa. Meli tisa zinalikumbuka hilo.',
  'Something out there answers the horn, one note lower.':
    'Kuna kitu huko nje kinachoijibu honi, kwa sauti ya chini kidogo.',
  'The new keeper knows the stairs by heart.': 'Mlinzi mpya anazijua ngazi kwa moyo.',
  'Five friends, one rehearsal room above a car wash, and a song that the whole city hums without knowing whose it is. Fame arrives before the rent is paid.':
    'Marafiki watano, chumba kimoja cha mazoezi juu ya mahali pa kuoshea magari, na wimbo ambao mji mzima unauimba bila kujua ni wa nani. Umaarufu unafika kabla kodi haijalipwa.',
  'The drummer is late, the power is out, the crowd is here.':
    'Mpiga ngoma amechelewa, umeme umekatika, watu wamefika.',
  'It took ten minutes to write and will take ten years to get back.':
    'Iliwachukua dakika kumi kuuandika na itawachukua miaka kumi kuurudisha.',
  'They hear their song from a passing car. It is not their song.':
    'Wanausikia wimbo wao kutoka kwenye gari linalopita. Si wimbo wao.',
  'The hall is full. So is the contract.': 'Ukumbi umejaa. Mkataba pia umejaa.',
  'Everybody tells the same night differently.':
    'Kila mtu anausimulia usiku uleule kwa namna yake.',
  'One more, without the microphones.': 'Mmoja zaidi, bila maikrofoni.',

  // Sports
  'Ninety minutes that a city still talks about: the derby, the flood lights that failed, and the goal that only half the stadium saw. Told by the people who were on the pitch.':
    'Dakika tisini ambazo mji bado unazizungumzia: pambano la watani wa jadi, taa za uwanja zilizozimika, na goli lililoonwa na nusu ya mashabiki tu. Inasimuliwa na waliokuwa uwanjani.',
  'Twenty-one bends, two thousand metres, one rider who has never seen snow. The hardest day of the tour, from inside the breakaway.':
    'Kona ishirini na moja, mita elfu mbili, mwendesha baiskeli mmoja ambaye hajawahi kuona theluji. Siku ngumu kuliko zote ya mashindano, kutoka ndani ya kundi la mbele.',
  'She learned to box in a container behind the fish market. Tonight she defends a title that nobody thought she could win, against the coach who taught her.':
    'Alijifunza ndondi ndani ya kontena nyuma ya soko la samaki. Usiku huu anatetea taji ambalo hakuna aliyeamini angelishinda, dhidi ya kocha aliyemfundisha.',
  'Up at four, thirty kilometres before breakfast, children to school, then the second run. Three women from one village train for one start line.':
    'Kuamka saa kumi alfajiri, kilomita thelathini kabla ya kifungua kinywa, watoto shuleni, kisha mbio za pili. Wanawake watatu wa kijiji kimoja wanajiandaa kwa mbio zilezile.',
  'One outdoor court, eight street teams, and a summer in which nobody wants to go home. The winners get new nets. The losers have to hang them.':
    'Uwanja mmoja wa nje, timu nane za mtaani, na likizo ambayo hakuna anayetaka kwenda nyumbani. Washindi wanapata nyavu mpya. Walioshindwa lazima wazifunge.',
  'Eight teams turn up. There is one ball.': 'Timu nane zinafika. Kuna mpira mmoja.',
  'She is fourteen and has not missed since Monday.':
    'Ana miaka kumi na minne na hajakosa tangu Jumatatu.',
  'A wet court, a dry joke, and a very long evening.':
    'Uwanja uliolowa, utani mkavu, na jioni ndefu sana.',
  'The last basket counts double. Nobody wrote down why.':
    'Kikapu cha mwisho kinahesabiwa mara mbili. Hakuna aliyeandika kwa nini.',
  'A rally through four countries in a car that was built in a barn. The rivals have helicopters. Lulu has a cousin in every village.':
    'Mbio za magari kupitia nchi nne kwa gari lililotengenezwa ghalani. Wapinzani wana helikopta. Lulu ana binamu katika kila kijiji.',

  // Channels and stations
  'What happened, what it means and what comes next. Around the clock, from five cities.':
    'Kilichotokea, maana yake na kinachofuata. Saa ishirini na nne, kutoka miji mitano.',
  'Live matches, long runs and loud opinions.':
    'Mechi za moja kwa moja, mbio ndefu na maoni makali.',
  'New songs before everyone hums them, old ones because everyone still does.':
    'Nyimbo mpya kabla kila mtu hajaziimba, na za zamani kwa sababu kila mtu bado anaziimba.',
  'A film at any hour, without a break.': 'Filamu saa yoyote, bila mapumziko.',
  'Easy mornings and warm nights by the sea.': 'Asubuhi tulivu na usiku mwanana kando ya bahari.',
  'The beat between the headlines.': 'Mdundo kati ya vichwa vya habari.',
  'Neighbours on air.': 'Majirani hewani.',
  'Strings from noon to noon.': 'Taarabu kutwa kucha.',
  'Whoever comes in first has the microphone.': 'Anayeingia kwanza ndiye mwenye maikrofoni.',
  '{} around the clock.': '{} saa ishirini na nne.',

  // Programmes
  'All that matters right now, in thirty minutes.':
    'Yote muhimu kwa sasa, ndani ya dakika thelathini.',
  'Coffee, copper, currencies, and what your shopping basket makes of them.':
    'Kahawa, shaba, fedha za kigeni, na maana yake kwa kikapu chako cha sokoni.',
  'Reporters from Lamu to Kilwa on the stories that start by the water.':
    'Waandishi kutoka Lamu hadi Kilwa na habari zinazoanzia majini.',
  'One guest, one question, no interruptions.': 'Mgeni mmoja, swali moja, bila kukatizwa.',
  'Harbour City against Lakeside United, with the crowd turned up.':
    'Harbour City dhidi ya Lakeside United, pamoja na kelele za mashabiki.',
  'The goals again, and the ones that should have been.':
    'Magoli tena, na yale ambayo yangepaswa kuwa magoli.',
  'Cyclists, runners and the people who hand them water.':
    'Waendesha baiskeli, wakimbiaji na watu wanaowapa maji.',
  'Six rounds from the best night of boxing this month.':
    'Raundi sita kutoka usiku bora wa ndondi mwezi huu.',
  'Ten new videos, chosen by people who dance badly and listen well.':
    'Video kumi mpya, zilizochaguliwa na watu wasiojua kucheza lakini wanaojua kusikiliza.',
  'Strings, stories and a very comfortable sofa.': 'Fidla, hadithi na kochi la starehe sana.',
  'One band, one roof, one take.': 'Bendi moja, paa moja, jaribio moja.',
  'For the drive home and the long way round.':
    'Kwa safari ya kurudi nyumbani, hata kwa njia ndefu.',
  'The last lighthouse keeper, a crane driver and a secret code.':
    'Mlinzi wa mwisho wa mnara wa taa, dereva wa kreni na ishara za siri.',
  'Eight hundred kilometres, one cracked radiator.': 'Kilomita mia nane, rejeta moja yenye ufa.',
  'How they flooded a street for The Long Rains.':
    'Jinsi mtaa ulivyojazwa maji kwa ajili ya The Long Rains.',
  'What does music look like?': 'Muziki unaonekanaje?',
  'Tide times, traffic and the first song of the day.':
    'Kupwa na kujaa kwa maji, hali ya barabara na wimbo wa kwanza wa siku.',
  'Requests, recipes and a little gossip.': 'Nyimbo za maombi, mapishi na umbea kidogo.',
  'Two hours without talking.': 'Saa mbili bila maneno.',
  'Letters from listeners who are still awake.':
    'Barua kutoka kwa wasikilizaji ambao bado hawajalala.',
  'Music that moves faster than the traffic.': 'Muziki unaokwenda kasi kuliko foleni.',
  'The day in the time it takes to drink a coffee.': 'Habari za siku kwa muda wa kunywa kahawa.',
  'New bands from the room above the car wash.':
    'Bendi mpya kutoka chumba kilicho juu ya mahali pa kuoshea magari.',
  'Who is waiting, and for what.': 'Nani anasubiri, na anasubiri nini.',
  'Advice that was free for a reason.': 'Ushauri wa bure, na utajua kwa nini ni wa bure.',
  'Prices from eleven landing sites.': 'Bei za samaki kutoka mialo kumi na mmoja.',
  'Recordings with rain in them.': 'Rekodi zenye sauti ya mvua ndani yake.',
  'What she really sang about him.': 'Alichokiimba hasa kumhusu yule bwana.',
  'Nobody speaks.': 'Hakuna anayeongea.',
  'One camera, no script. The elephants come when they come.':
    'Kamera moja, bila mwongozo. Tembo huja wanapotaka.',
  'The day before it begins: papers, roads and rain.':
    'Siku kabla haijaanza: magazeti, barabara na mvua.',
  'Everything that matters, in one breath.': 'Yote muhimu, kwa pumzi moja.',
  'Two newsrooms, one story, no agreement.':
    'Vyumba viwili vya habari, habari moja, bila kukubaliana.',
  'What a loaf costs, and who earns on it.': 'Bei ya mkate, na ni nani anayefaidika nayo.',
  'When to sow, when to wait.': 'Wakati wa kupanda, wakati wa kusubiri.',
  'The whole session, with the parts that nobody planned.':
    'Kikao kizima, pamoja na sehemu ambazo hakuna aliyezipanga.',
  'Three things that everybody heard, looked up.':
    'Mambo matatu ambayo kila mtu ameyasikia, yakichunguzwa.',
  'Thirty countries in thirty minutes.': 'Nchi thelathini kwa dakika thelathini.',
  'Read aloud, answered badly.': 'Zinasomwa kwa sauti na kujibiwa vibaya.',
  'What changed since supper.': 'Kilichobadilika tangu chakula cha jioni.',
  'Line-ups, hopes and a look at the grass.': 'Vikosi, matumaini na hali ya nyasi.',
  'Two teams, one cup and a very loud brass band.':
    'Timu mbili, kombe moja na bendi ya tarumbeta yenye kelele sana.',
  'Every result of the day.': 'Matokeo yote ya siku.',
  'Fourteen hairpins and one thermos.': 'Kona kali kumi na nne na chupa moja ya chai.',
  'Six bouts from the old cinema.': 'Mapambano sita kutoka kwenye jumba la zamani la sinema.',
  'A whiteboard, three magnets, much shouting.': 'Ubao mweupe, sumaku tatu, kelele nyingi.',
  'You know how it ends. You watch it anyway.': 'Unajua inavyoisha. Unaitazama hata hivyo.',
  'From the first hurdle to the last javelin.': 'Kuanzia kiunzi cha kwanza hadi mkuki wa mwisho.',
  'Volleyball by the sea.': 'Mpira wa wavu kando ya bahari.',
  'The goals, the saves, the dance.': 'Magoli, mipira iliyookolewa na dansi.',
  'Counted down by somebody who disagrees.': 'Zinahesabiwa na mtu asiyekubaliana nazo.',
  'First songs from last week.': 'Nyimbo za kwanza kutoka wiki iliyopita.',
  'No cables, some gulls.': 'Hakuna nyaya, kuna ndege wa baharini.',
  'Where it came from and who still gets paid.': 'Ulikotoka, na ni nani ambaye bado analipwa.',
  'Violins, verses and very long dresses.': 'Fidla, mashairi na magauni marefu sana.',
  'Move the table first.': 'Sogeza meza kwanza.',
  'Forty voices and one bus.': 'Sauti arobaini na basi moja.',
  'You write, we play, your aunt complains.':
    'Unaandika, tunapiga wimbo, shangazi yako analalamika.',
  'Learn one rhythm. Annoy one neighbour.': 'Jifunze mdundo mmoja. Msumbue jirani mmoja.',
  'For those who are still awake.': 'Kwa wale ambao bado hawajalala.',
  'What the microphone heard between the songs.': 'Kilichonaswa na maikrofoni kati ya nyimbo.',
  'The kite has its own plans.': 'Tiara ina mipango yake.',
  'Seven is late again.': 'Saba amechelewa tena.',
  'One question, one honest answer.': 'Swali moja, jibu moja la kweli.',
  'A small fleet on a large puddle.': 'Mashua ndogo kwenye dimbwi kubwa.',
  'Bring a pot.': 'Leta sufuria.',
  'Nobody counts the crumbs but they.': 'Hakuna anayehesabu makombo ila wao.',
  'Today: a giraffe that fits on the page.': 'Leo: twiga anayeenea kwenye ukurasa.',
  'The tomatoes have been updated.': 'Nyanya zimesasishwa.',
  'Sack races, live.': 'Mbio za magunia, moja kwa moja.',
  'Told once, asked for again.': 'Imesimuliwa mara moja, imeombwa tena.',
  'Everything yawns.': 'Kila kitu kinapiga miayo.',
  'What lies below the water line.': 'Kilicho chini ya maji.',
  'Twelve months in forty thousand lives.':
    'Miezi kumi na miwili katika maisha ya nyuki elfu arobaini.',
  'A dhow, a drum, a door.': 'Jahazi, ngoma, mlango.',
  'Bakers, nurses and the man who winds the clock.':
    'Waoka mikate, wauguzi na mtu anayetia saa ufunguo.',
  'Islands that were never there.': 'Visiwa ambavyo havikuwahi kuwepo.',
  'Clouds. No words.': 'Mawingu. Bila maneno.',
  'Coal, grease and stubborn men.': 'Makaa ya mawe, grisi na wanaume wakaidi.',
  'Three weeks with a caravan.': 'Wiki tatu pamoja na msafara.',
  'Four billion years, with snacks.': 'Miaka bilioni nne, pamoja na vitafunio.',
  'Scientists read from wet notebooks.': 'Wanasayansi wanasoma madaftari yaliyolowa.',
  'Supper for six, one pan to wash.': 'Chakula cha jioni kwa watu sita, sufuria moja ya kuosha.',
  'Tomatoes on a balcony the size of a towel.': 'Nyanya kwenye baraza dogo kama taulo.',
  'What is ripe, what is cheap, what is neither.':
    'Kilichoiva, kilicho rahisi, na kisichoiva wala kuwa rahisi.',
  'By bus to the end of the line.': 'Kwa basi hadi mwisho wa njia.',
  'Small flats with large ideas.': 'Nyumba ndogo zenye mawazo makubwa.',
  'A jacket with a history gets a future.': 'Koti lenye historia linapata maisha mapya.',
  'In your chair. Yes, now.': 'Kwenye kiti chako. Ndiyo, sasa hivi.',
  'Radios, toasters and a wedding clock.': 'Redio, vibaniko na saa ya harusi.',
  'Four cups, no plan.': 'Vikombe vinne, bila mpango.',
  'Guests, gossip and mosquitoes.': 'Wageni, umbea na mbu.',
  'Three teams, one buzzer that works.': 'Timu tatu, kengele moja inayofanya kazi.',
  'All seats taken by comedians.': 'Viti vyote vimejaa wachekeshaji.',
  'Two families, one cake, four hundred guests.': 'Familia mbili, keki moja, wageni mia nne.',
};
