namespace Server;

/// <summary>Files that cannot be used make way, and stay beside their place for somebody who can mend them.</summary>
internal static class Aside
{
    private const string Name = ".damaged";

    /// <summary>What was kept earlier stays too.</summary>
    public static void Keep(string file, params IEnumerable<string> companions)
    {
        string[] endings = ["", .. companions];
        var name = Enumerable.Range(1, int.MaxValue).Select(static number => number == 1 ? Name : Name + number)
            .First(name => !Array.Exists(endings, ending => Path.Exists(file + name + ending)));
        foreach (var ending in endings)
            // A folder may stand where a file should.
            if (Path.Exists(file + ending)) Directory.Move(file + ending, file + name + ending);
    }
}
