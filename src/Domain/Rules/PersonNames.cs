namespace GreyBastion.Domain;

/// <summary>Names for generated characters.</summary>
public static class PersonNames
{
    /// <summary>Player nicknames.</summary>
    public static readonly string[] Nicknames =
    [
        "Ashfall", "Bramble", "Cinder", "Dusk", "Ember", "Flint", "Gravel", "Hollow", "Ironjaw", "Jackdaw", "Kestrel", "Lantern", "Marrow",
        "Nettle", "Oakhart", "Pebble", "Quill", "Rustle", "Sable", "Thistle", "Umber", "Vesper", "Wander", "Yarrow", "Zephyr", "Anvil",
        "Badger", "Cobalt", "Drifter", "Echo", "Falcon", "Ghost", "Hatchet", "Indigo", "Jester", "Knuckle", "Locust", "Magpie", "Nomad",
        "Onyx", "Patches", "Quarry", "Raven", "Scorch", "Tinder", "Urchin", "Viper", "Whisper", "Wrench", "Zigzag", "Arrow", "Blizzard",
        "Copper", "Dagger", "Elder", "Fable", "Granite", "Harrier", "Ivory", "Jigsaw", "Kindle", "Lynx", "Maverick", "Northwind", "Otter",
        "Piston", "Quicksand", "Ranger", "Shard", "Tempest", "Undertow", "Velvet", "Warden", "Wildfire", "Wolfram", "Axle", "Bandit", "Coyote",
        "Dynamo", "Eclipse", "Ferret", "Gargoyle", "Hornet", "Icicle", "Jolt", "Kelpie", "Lockpick", "Mongoose", "Nightcap", "Orbit", "Panther",
        "Quake", "Rivet", "Sparrow", "Tracer", "Uplink", "Vagabond", "Walnut", "Wombat", "Zodiac", "Amber", "Bolt", "Crow", "Dingo", "Eagle",
        "Fox", "Gecko", "Heron", "Ibex", "Jaguar", "Kite", "Lemming", "Mantis", "Newt", "Osprey", "Puma", "Rook", "Stoat", "Tapir", "Vole",
        "Weasel", "Aspen", "Birch", "Cedar", "Driftwood", "Elm", "Fern", "Gorse", "Hazel", "Ivy", "Juniper", "Larch", "Maple", "Oleander",
        "Pine", "Rowan", "Sorrel", "Teasel", "Willow", "Yew", "Afterglow", "Blackout", "Crosswind", "Daybreak", "Evergreen", "Floodgate",
        "Gunmetal", "Hailstorm", "Ironclad", "Longshot",
    ];

    /// <summary>First names.</summary>
    public static readonly string[] First =
    [
        "Adam", "Agnes", "Albert", "Alma", "Anton", "Beata", "Boris", "Carla", "Cyril", "Dalia", "Damian", "Edith", "Elias", "Emma", "Felix",
        "Frida", "Gideon", "Greta", "Hanna", "Hector", "Ilse", "Ivan", "Jonas", "Judith", "Karl", "Klara", "Leo", "Lydia", "Magnus", "Marta",
        "Milan", "Nadia", "Nils", "Olga", "Oskar", "Paula", "Piet", "Quentin", "Rosa", "Ruben", "Sara", "Simon", "Tamara", "Tomas", "Ursula",
        "Victor", "Wanda", "Xenia", "Yuri", "Zora",
    ];

    /// <summary>Family names.</summary>
    public static readonly string[] Last =
    [
        "Abbott", "Adler", "Ainsley", "Alder", "Arden", "Ashby", "Atwood", "Baines", "Baxter", "Beck", "Bellamy", "Benson", "Berger", "Blake",
        "Bloom", "Booth", "Bowen", "Brandt", "Brook", "Burke", "Calder", "Carver", "Chandler", "Clayton", "Cole", "Conrad", "Cooper", "Corbin",
        "Crane", "Cross", "Dalton", "Danvers", "Davies", "Decker", "Denham", "Dixon", "Dorn", "Draper", "Drummond", "Dunn", "Eaton", "Ellery",
        "Emerson", "Engel", "Everett", "Fairfax", "Falk", "Farrow", "Fenwick", "Fischer", "Fletcher", "Forde", "Foster", "Frost", "Gallagher",
        "Garner", "Gibson", "Glover", "Graham", "Grant", "Grove", "Hale", "Halloran", "Hammond", "Harding", "Harker", "Hart", "Hawkins",
        "Hayes", "Heller", "Hobbs", "Holt", "Howard", "Hughes", "Hunter", "Ingram", "Jarvis", "Jensen", "Jordan", "Keane", "Keller", "Kemp",
        "Kent", "Kessler", "Knox", "Kramer", "Lambert", "Lang", "Larsen", "Lawson", "Lennox", "Lindqvist", "Locke", "Lorimer", "Lowell",
        "Mace", "Maddox", "Marlowe", "Marsh", "Mason", "Mercer", "Milner", "Monroe", "Moreau", "Morgan", "Nash", "Navarro", "Neville", "Nolan",
        "Norwood", "Oakley", "Osborne", "Pace", "Palmer", "Parrish", "Payne", "Pembroke", "Porter", "Prescott", "Quinn", "Radley", "Ramsey",
        "Reed", "Rhodes", "Rowe", "Russo", "Ryder", "Sawyer", "Schuster", "Sharpe", "Slater", "Sloane", "Soto", "Stark", "Steele", "Stone",
        "Sutton", "Tanner", "Thorne", "Travers", "Tucker", "Underhill", "Vance", "Vaughn", "Voss", "Walker", "Ward", "Webb", "Wolfe", "York",
    ];
}
