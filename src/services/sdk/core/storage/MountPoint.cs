namespace Brontal;

/// <summary>
/// Files below one folder. Paths are relative to it, and one that leads out of it is refused before anything is touched. All mount points
/// share a lock, so threads may use them as they like.
/// </summary>
public sealed class MountPoint
{
    private const string LogTag = "CORE-SDK StandardMountPointPathBuilder";

    private static readonly Lock FileSystemLock = new();

    private readonly string root;

    public MountPoint(string root) => this.root = Path.TrimEndingDirectorySeparator(Path.GetFullPath(root));

    /// <summary>In bytes.</summary>
    public long UsedStorage => Do("", static folder => new DirectoryInfo(folder).EnumerateFiles("*", SearchOption.AllDirectories).Sum(static file => file.Length));

    /// <summary>A file or a folder.</summary>
    public bool Exists(string relativePath) => Do(relativePath, Path.Exists);

    public byte[] ReadAllBytes(string relativePath) => Do(relativePath, File.ReadAllBytes);

    public string ReadAllText(string relativePath) => Do(relativePath, File.ReadAllText);

    /// <summary>Either the old content or the new one is there whole, whatever happens meanwhile.</summary>
    public void WriteAllBytes(string relativePath, byte[] bytes) => Do(relativePath, path => SafeFile.Write(path, bytes));

    public void WriteAllText(string relativePath, string text) => WriteAllBytes(relativePath, System.Text.Encoding.UTF8.GetBytes(text));

    public void DeleteFile(string relativePath) => Do(relativePath, File.Delete);

    public void CreateDirectory(string relativePath) => Do(relativePath, static path => _ = Directory.CreateDirectory(path));

    public void DeleteDirectory(string relativePath, bool recursive) => Do(relativePath, path => Directory.Delete(path, recursive));

    /// <summary>Those in the folder itself, as relative paths.</summary>
    public string[] GetFiles(string relativePath, string searchPattern = "*") => Do(relativePath, folder =>
        Directory.Exists(folder) ? Array.ConvertAll(Directory.GetFiles(folder, searchPattern), ConvertFullPathToRelativeMountPointPath) : []);

    public string ConvertRelativeMountPointPathToFullPath(string relativePath)
    {
        if (Path.IsPathRooted(relativePath))
            throw new IOException($"[{LogTag}] Invalid relative path because it is a root path {relativePath}.");
        var full = Path.TrimEndingDirectorySeparator(Path.GetFullPath(Path.Combine(root, relativePath.Trim().Replace('\\', '/'))));
        if (full != root && !full.StartsWith(root + Path.DirectorySeparatorChar, StringComparison.Ordinal))
            throw new IOException($"[{LogTag}] Invalid relative path {relativePath}\nFull path {full} is not inside the mount point root directory {root}.");
        return full;
    }

    public string ConvertFullPathToRelativeMountPointPath(string fullPath) => Path.GetRelativePath(root, fullPath);

    private void Do(string relativePath, Action<string> work) => Do(relativePath, path =>
    {
        work(path);
        return true;
    });

    private T Do<T>(string relativePath, Func<string, T> work)
    {
        var path = ConvertRelativeMountPointPathToFullPath(relativePath);
        lock (FileSystemLock)
            return work(path);
    }
}
