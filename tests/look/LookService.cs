using System.Text.RegularExpressions;

namespace Tests.Looking;

/// <summary>
/// Stays for some minutes after ./look, as a program that has run before shows a screen in a tenth of the time. Wishes and answers go through
/// two pipes, a line for each word.
/// </summary>
internal static partial class LookService
{
    private static readonly TimeSpan Patience = TimeSpan.FromMinutes(5);

    public static int Run(string place)
    {
        using var end = new Timer(static _ => Environment.Exit(0), null, Patience, Timeout.InfiniteTimeSpan);
        var players = new Dictionary<string, string>();
        AppDomain.CurrentDomain.ProcessExit += (_, _) =>
        {
            foreach (var folder in players.Values)
                TestFolder.Remove(folder);
        };
        while (true)
        {
            var wish = File.ReadAllLines(Path.Combine(place, "wish"));
            end.Change(Timeout.InfiniteTimeSpan, Timeout.InfiniteTimeSpan);
            using (var answer = new StreamWriter(Path.Combine(place, "answer")))
                answer.WriteLine(Answer(wish, new Look(answer, Path.Combine(place, "pictures"), players)) ? 0 : 1);
            end.Change(Patience, Timeout.InfiniteTimeSpan);
        }
    }

    private static bool Answer(string[] wish, Look look)
    {
        try
        {
            if (LookOptions.Parse(wish) is { Screen: not "" } options)
                look.Take(options);
            else
                look.Output.WriteLine($"{LookOptions.Help}\n\nScreens: {string.Join(", ", Screens())}, and all other templates");
            return true;
        }
        catch (Exception failure)
        {
            look.Output.WriteLine(failure is FormatException or FileNotFoundException or ContentException or Xunit.Sdk.XunitException ? failure.Message : failure);
            return false;
        }
    }

    /// <summary>All that have a place in the game's scene.</summary>
    private static IEnumerable<string> Screens() => Directory.GetFiles(Path.Combine(Resources.Folder, "scenes", "PreOpening"))
        .SelectMany(static file => ScreenPath().Matches(File.ReadAllText(file))).Select(static match => match.Groups[1].Value).Order();

    [GeneratedRegex("resourcePath=\"([^\"]+)\"")]
    private static partial Regex ScreenPath();
}
