namespace Server;

/// <summary>Files that cannot be used make way, and stay beside their place for somebody who can mend them.</summary>
internal static class Aside
{
    private const string Name = ".damaged";

    /// <summary>Takes the place of what was kept earlier.</summary>
    public static void Keep(string file, params IEnumerable<string> companions)
    {
        foreach (var ending in companions.Prepend(""))
            if (Path.Exists(file + ending))
            {
                Remove(file + Name + ending);
                // A folder may stand where a file should.
                Directory.Move(file + ending, file + Name + ending);
            }
    }

    private static void Remove(string path)
    {
        if (Directory.Exists(path)) Directory.Delete(path, true);
        else File.Delete(path);
    }
}
