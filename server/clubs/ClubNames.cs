namespace Server;

/// <summary>What the clubs of the islands are called and what they say of themselves.</summary>
internal static class ClubNames
{
    /// <summary>By language. Each club keeps its place, for its name follows from its number, and that from the name's plain letters.</summary>
    private static readonly (string Language, (string Name, string Motto)[] Clubs)[] Known =
    [
        ("en",
        [
            ("Palm Street Crew", "One more game, then dinner"), ("Coral Kings", "Slow waves, quick cards"), ("Sunset Shufflers", "Play till the sun is down"),
            ("Lucky Lagoon", "Luck likes company"), ("The Tide Riders", "In with the tide"), ("Red Ace Harbour", "Every ship is welcome here"),
            ("Hammock Heroes", "Winning while lying down"), ("Coconut Council", "We meet under the big palm"), ("Seven Shells", "Small club, big streaks"),
            ("Barefoot Players", "No shoes, no hurry"), ("Parrot Parade", "Loud, colourful and never late"), ("Driftwood Den", "Come in, sit down, deal"),
            ("The Night Herons", "For those who play after ten"), ("Mango Monday", "Weeks begin sweetly here"), ("Wild Card Bay", "Expect the unexpected"),
            ("Lighthouse Gang", "We leave the light on"), ("Sandcastle Co", "Built by hand, washed by luck"), ("The Long Beach", "Room for everybody"),
            ("Turtle Pace", "Slow is fine with us"), ("Otter Society", "Floating through the week"), ("Reef Runners", "Daily players, friendly people"),
            ("Bamboo Bridge", "Meet me in the middle"), ("Pearl Hunters", "Patience finds them all"), ("Captains Table", "Tea at five, cards at six"),
            ("The Old Pier", "Been here for ages"), ("Starfish Club", "Five arms, all of them lucky"), ("Volcano Watch", "Somebody has to feed it"),
            ("Blue Umbrella", "Shade, lemonade and solitaire"), ("Rainy Day Deck", "Better than doing the dishes"), ("Pelican Post", "We deliver"),
            ("Flip Flop Fleet", "First boat, last to leave"), ("Kings and Queens", "Crowns are optional"), ("Monsoon Aces", "Best when it pours"),
            ("Island Neighbours", "Borrow a wild, bring it back"), ("The Green Parrots", "We repeat ourselves gladly"),
            ("Palm Reader", "We saw that card coming"), ("Salty Dogs", "Old sailors, new tricks"), ("Tiki Torch Team", "Somebody is always up"),
            ("Grandmas Got Game", "And the grandpas, too"), ("Full House Beach", "There is always one more chair"),
            ("Early Birds", "Three wins before breakfast"), ("Treasure Tuesday", "Dig first, talk later"), ("Kite Weather", "Light wind, light hearts"),
            ("Moonlight Deck", "Quiet people, long streaks"), ("Sea Breeze", "Fresh and relaxed"), ("Aces at Anchor", "We are not going anywhere"),
            ("Crab Walk", "Sideways to the top"), ("The Last Ferry", "We missed it and stayed"), ("Shell Collectors", "All sizes, all ages"),
            ("Banana Split", "We share everything"), ("Paper Boats", "Small boats win races, too"), ("Dolphin Drive", "Jump in whenever you like"),
            ("Castaways", "Nobody came to rescue us. Good"), ("Lemon Grove", "Sour losers, sweet winners"),
            ("Storm Chasers", "Points first, umbrellas later"), ("Clever Seagulls", "Watch your chips"), ("The Fishing Hut", "The big one got away"),
            ("Warm Sand", "Friendly since day one"), ("Harbour Lights", "See you tonight"), ("Pineapple People", "Rough outside, soft inside"),
            ("Treehouse Table", "Climb up and join us"), ("Message Bottle", "Write back soon"),
        ]),
        ("de",
        [
            ("Inselkatzen", "Neun Leben, viele Karten"), ("Die Strandkorb AG", "Sitzplatz mit Meerblick"),
            ("Feierabendrunde", "Erst die Arbeit, dann die Karten"), ("Kokosnuss Bande", "Harte Schale, lieber Kern"),
            ("Sonnenanbeter", "Wir spielen auch bei Regen"), ("Kleine Fische", "Zusammen sind wir ein Schwarm"), ("Hafenkneipe", "Hier kennt man sich"),
            ("Die Wattwanderer", "Immer mit der Ruhe"), ("Herzmuscheln", "Ein bisschen Glück für jeden"), ("Kaffee und Karten", "Mit Milch und ohne Stress"),
            ("Leuchtturm Elf", "Bei uns brennt noch Licht"), ("Palmenpost", "Grüße aus der Hängematte"), ("Herz Dame", "Nett sein ist Trumpf"),
            ("Nachteulen", "Wer schläft, verpasst etwas"), ("Die Möwen", "Laut, aber herzlich"), ("Strandläufer", "Jeden Tag ein paar Runden"),
            ("Seepferdchen", "Klein anfangen, groß gewinnen"), ("Vulkanwache", "Einer muss ihn ja füttern"), ("Oma spielt mit", "Und zwar besser als ihr"),
            ("Die Leichtmatrosen", "Wir üben noch"), ("Muschelsucher", "Geduld zahlt sich aus"), ("Sandburg Club", "Bauen, lachen, weiterspielen"),
            ("Ebbe und Flut", "Mal so, mal so"), ("Karten am Kamin", "Gemütlich durch die Woche"), ("Die Seesterne", "Fünf Zacken, null Stress"),
            ("Pfannkuchen Insel", "Sonntags mit Apfelmus"), ("Sieben Segel", "Volle Fahrt am Wochenende"), ("Ankerplatz", "Hier bleibt man gern"),
            ("Morgenmuffel", "Vor neun spricht hier keiner"), ("Papageienclub", "Wir plappern gern"), ("Die Buchtpiraten", "Wir teilen die Beute"),
            ("Tante Emmas Deck", "Hier gibt es alles"), ("Regenschirm", "Schlechtes Wetter gibt es nicht"), ("Gute Karten", "Schlechte hatten wir schon"),
            ("Krabbenkutter", "Seitwärts nach oben"), ("Mittagspause", "Zehn Minuten gehen immer"), ("Deichkinder", "Platt, aber glücklich"),
            ("Volle Kanne", "Ganz oder gar nicht"),
        ]),
        ("fr",
        [
            ("Les Cocotiers", "Doucement le matin, pas trop vite le soir"), ("La Belle Escale", "Posez vos valises et jouez"),
            ("As de la Plage", "Le sable, la mer et les cartes"), ("Les Lève Tôt", "Trois parties avant le café"),
            ("Perles et Coraux", "Chacun trouve la sienne"), ("Le Club des Cinq", "Nous sommes vingt maintenant"), ("Les Tortues", "Rien ne sert de courir"),
            ("Soleil Couchant", "La partie du soir est la meilleure"), ("Dames de Coeur", "Les messieurs aussi sont les bienvenus"),
            ("Vent du Large", "On avance ensemble"), ("La Petite Crique", "Peu de monde, bonne ambiance"), ("Les Mouettes", "On rigole fort, on joue bien"),
            ("Café des Îles", "Un petit noir et une réussite"), ("Hamac et Cartes", "Gagner sans se lever"),
            ("Les Crabes Malins", "De côté, mais vers le haut"), ("Phare Ouest", "La lumière reste allumée"), ("Bons Joueurs", "Mauvais perdants pardonnés"),
        ]),
        ("it",
        [
            ("Onda Lunga", "Piano piano si vince"), ("Assi del Mare", "Carte in tavola e sale sulla pelle"),
            ("Le Conchiglie", "Ognuna diversa, tutte insieme"), ("Bar Tropicale", "Un caffè e una partita"), ("Isola che Gioca", "Qui non si annoia nessuno"),
            ("Gabbiani Allegri", "Rumorosi ma simpatici"), ("Tramonto Rosso", "La sera si gioca meglio"), ("Cocco Bello", "Fresco tutto il giorno"),
            ("Re di Cuori", "Prima la gentilezza, poi i punti"), ("I Pescatori", "La pazienza non ci manca"),
            ("Piedi Scalzi", "Niente scarpe, niente fretta"), ("Stelle Marine", "Cinque punte, mille punti"), ("Porto Sicuro", "Chi arriva resta"),
            ("La Bella Baia", "C'è posto per tutti"), ("Nonni in Gamba", "E i nipoti imparano"), ("Vento in Poppa", "Avanti tutta nel fine settimana"),
            ("Notte Fonda", "Per chi non riesce a dormire"),
        ]),
        ("es",
        [
            ("Los Cocoteros", "Sin prisa y con sombra"), ("Ases del Mar", "Una más y a dormir"), ("La Buena Racha", "Que no se acabe"),
            ("Playa Bonita", "Siempre hay sitio para uno más"), ("Las Gaviotas", "Ruidosas pero buena gente"),
            ("Noches de Luna", "Jugamos cuando todos duermen"), ("Isla Tranquila", "Aquí nadie corre"), ("El Viejo Muelle", "Los de siempre y los nuevos"),
            ("Perlas Negras", "Raras y valiosas"), ("Siesta y Cartas", "Primero una cosa, luego la otra"),
            ("Reina de Copas", "Ganar está bien, reír es mejor"), ("Los Cangrejos", "De lado, pero llegamos"), ("Mango y Limón", "Dulces al ganar"),
            ("Marea Alta", "Subimos todos juntos"), ("El Faro Azul", "Siempre hay alguien despierto"), ("Barco de Papel", "Pequeño pero valiente"),
        ]),
    ];

    private static readonly (string Language, string Name, string Motto)[] All =
        [.. Known.SelectMany(static some => some.Clubs.Select(one => (some.Language, one.Name, one.Motto))).OrderBy(static one => Dice.Number(PlainWords.WithoutAccents(one.Name)))];

    public static (string Language, string Name, string Motto) Of(int number) => All[number];
}
