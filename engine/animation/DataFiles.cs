namespace Engine;

/// <summary>Reads the files of the content folder that animators, effects and sounds come from.</summary>
public static class DataFiles
{
    private static string? folder;

    /// <summary>The content folder: beside the program, or in the checkout that it was built from.</summary>
    public static string Folder
    {
        get => folder ??= Find();
        set => folder = value;
    }

    public static string ReadText(string path) => File.ReadAllText(Path.Combine(Folder, path));

    public static byte[] ReadBytes(string path) => File.ReadAllBytes(Path.Combine(Folder, path));

    public static bool Exists(string path) => File.Exists(Path.Combine(Folder, path));

    private static string Find()
    {
        for (var at = AppContext.BaseDirectory; at != null; at = Path.GetDirectoryName(at))
            if (Directory.Exists(Path.Combine(at, "content", "animations")))
                return Path.Combine(at, "content");
        return Path.Combine(AppContext.BaseDirectory, "content");
    }
}
