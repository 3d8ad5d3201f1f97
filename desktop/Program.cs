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
    DataFolder.Open(options.DataFolder, options.Backend);
    var window = new RaylibWindow("Lorvane", options.Size?.Width ?? 0, options.Size?.Height ?? 0);
    using var game = new RunningGame(options, window);
    while (game.Host.IsRunning)
        game.Host.Step(window.NextFrame());
    return 0;
}
catch (Exception e) when (e is ComplaintException or ContentException or FileNotFoundException or DirectoryNotFoundException)
{
    Console.Error.WriteLine(e.Message);
    return 1;
}
