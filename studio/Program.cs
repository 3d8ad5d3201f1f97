/*
 * Runs one command of the studio's command line. The first argument picks an entry of the table,
 * whose Run gets the workplace and the remaining arguments. The exit code is 0 on success, 1 after
 * an expected fault, whose message goes to the error stream, and 2 when no entry matches, in which
 * case the table is printed as usage.
 */
using Studio;
using Studio.Levels;
using Studio.Shrine;
using Studio.Sounds;

// Both the lookup and the usage text read this table, so a new command needs no more than an entry
// here.
Command[] commands =
[
    new("build", "makes what changed: pictures, fonts and bundles", BuildAll),
    new("pictures", "draws the pictures that changed into sheets", PictureBuild.Run),
    new("fonts", "draws the lettering that changed", FontBuild.Run),
    new("bundles", "packs the content that the game fetches later", BundleBuild.Run),
    new("sounds", "[--all] [WORD ...]: renders the sounds and music that changed, or those with a word in their name", SoundCommand.Run),
    new("patterns", "FILE.png [WORD ...]: shows what levels are made of", LevelCommand.Patterns),
    new("levels", "FROM TO: makes levels from patterns and tunes their stock", LevelCommand.Make),
    new("expert", "FROM TO: makes levels of the bonus case", LevelCommand.MakeExpert),
    new("boats", "FROM TO: makes levels of the boats' side tracks", LevelCommand.MakeBoats),
    new("mania", "makes the tables of streak mania", LevelCommand.MakeStreakMania),
    new("tune", "FROM TO: finds the stock with which levels are won as often as they should be", LevelCommand.Tune),
    new("measure", "[WORD ...]: tells how often levels are won, by the size of the stock", LevelCommand.Measure),
    new("chart", "FILE.png: draws how levels are won and what they ask for, and what coins players have", EconomyChart.Run),
    new("games", "FILE.json: writes how games end and what they pay, for simulated lives", GameList.Write),
    new("chests", "[ID ...]: opens each chest 10,000 times and tells what it gives on average", ChestList.Run),
    new("falls", "works out how the medallion falls through the pegs of the shrine", MedallionFalls.Run),
    new("table", "FILE.png [FROM [TO]]: shows levels as they lie on the table, or those with a word in their name", TableSheet.Show),
    new("check", "loads all content and tells what is wrong, with file and line", ContentCheck.Run),
    new("gaps", "lists optional references that no template fills", GapList.Run),
    new("sheet", "FILE.png [WORD ...]: shows the built pictures, or those with a word in their name", ContactSheet.ShowPictures),
    new("icons", "FILE.png WORD ...: shows the icons that pictures may place", ContactSheet.ShowIcons),
];

// Names are compared exactly, so "Build" finds nothing. Without arguments the name sought is null,
// which matches no entry and leads to the usage text.
var command = commands.FirstOrDefault(command => command.Name == args.FirstOrDefault());
if (command == null)
{
    Console.Error.WriteLine("usage: studio COMMAND");
    foreach (var known in commands)
        Console.Error.WriteLine($"  {known.Name,-10}{known.Help}");
    return 2;
}
try
{
    // Find throws a StudioException outside the project's folder, so it has to stand inside the
    // try. Kinds of exception that the filter does not list pass through unhandled.
    command.Run(Workplace.Find(), args[1..]);
    return 0;
}
catch (Exception e) when (e is StudioException or ContentException or IOException or UnauthorizedAccessException)
{
    Console.Error.WriteLine(e.Message);
    return 1;
}

static void BuildAll(Workplace place, string[] arguments)
{
    PictureBuild.Run(place, arguments);
    FontBuild.Run(place, arguments);
    // Bundles come last because they take in finished picture sheets. An exception in an earlier
    // step keeps this one from running.
    BundleBuild.Run(place, arguments);
}

internal sealed record Command(string Name, string Help, Action<Workplace, string[]> Run);
