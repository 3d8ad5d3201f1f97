using Desktop;
using Engine;

const int FramesBetweenCalls = 15;

try
{
    var options = Options.Parse(args);
    if (options.WantsHelp)
    {
        Console.WriteLine(Options.Help);
        return 0;
    }
    using var folder = DataFolder.Open(options.DataFolder, options.Backend, options.Link);
    if (folder == null)
    {
        Console.WriteLine("The game is open already, and comes to the front.");
        return 0;
    }
    Application.OpenUrl = Browser.Open;
    Application.StartLink = options.Link;
    RaylibWindow window = null!;
    using var game = new RunningGame(options, () => window = new RaylibWindow("Lorvane", options.Size?.Width ?? 0, options.Size?.Height ?? 0));
    for (var frame = 0; game.Host.IsRunning; frame++)
    {
        game.Step(window.NextFrame());
        // Who calls a game that ends gets the next one.
        if (frame % FramesBetweenCalls != 0 || !game.Host.IsRunning || folder.TakeCall() is not { } link)
            continue;
        window.BringToFront();
        Application.OpenLink(link);
    }
    return 0;
}
catch (Exception e) when (e is ComplaintException or ContentException or FileNotFoundException or DirectoryNotFoundException)
{
    LastWords.Say(e.Message);
    return 1;
}
