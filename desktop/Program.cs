using Desktop;
using Engine;

try
{
    var options = Options.Parse(args);
    if (options.WantsHelp)
    {
        Console.WriteLine(Options.Help);
        return 0;
    }
    DataFolder.Open(options.DataFolder);
    using var game = new RunningGame(options);
    game.Run();
    return 0;
}
catch (Exception e) when (e is ComplaintException or ContentException or FileNotFoundException or DirectoryNotFoundException)
{
    Console.Error.WriteLine(e.Message);
    return 1;
}
