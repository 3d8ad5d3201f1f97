namespace Studio;

/// <summary>Where the project's files are, seen from wherever the studio is started.</summary>
internal sealed class Workplace(string root)
{
    public string Content { get; } = Path.Combine(root, "content");

    /// <summary>What the game reads.</summary>
    public string Output { get; } = Path.Combine(root, "artifacts", "content");

    /// <summary>What the studio remembers of earlier builds. It may be deleted at any time.</summary>
    public string Memory { get; } = Path.Combine(root, "artifacts", "studio");

    public Packages Packages { get; } = new(root);

    public static Workplace Find()
    {
        for (var folder = new DirectoryInfo(Environment.CurrentDirectory); folder != null; folder = folder.Parent)
            if (File.Exists(Path.Combine(folder.FullName, "Lorvane.slnx")))
                return new Workplace(folder.FullName);
        throw new StudioException("Start the studio inside the project's folder.");
    }
}

/// <summary>Something that the user can mend, told in one line.</summary>
internal sealed class StudioException(string message) : Exception(message);
