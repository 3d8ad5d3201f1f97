/// <summary>
/// The files that were fetched, in one folder. Beside each lies an empty file that names its version; so the folder alone tells the next run what
/// is there.
/// </summary>
public sealed class DependencyFileCache
{
    private const string CacheKeyExtension = ".key";
    private const string DeleteFileExtension = ".delete";
    private const char VersionSeparator = '-';

    /// <summary>Of downloads under way; what a run leaves behind is of no use to the next.</summary>
    public const string TempFileExtension = ".tmp";

    private readonly HashSet<DependencyKey> cache = [];

    public DependencyFileCache(string cachePath)
    {
        CachePath = cachePath;
        foreach (var file in Directory.CreateDirectory(cachePath).GetFiles())
            if (file.Extension is TempFileExtension or FileReceiver.PartExtension)
                Delete(file.FullName);
            else if (file.Extension == CacheKeyExtension && !Recognise(Path.GetFileNameWithoutExtension(file.Name)))
                Delete(file.FullName);
    }

    public string CachePath { get; }

    public IReadOnlyCollection<DependencyKey> Keys => cache;

    public bool Contains(DependencyKey key) => cache.Contains(key);

    /// <summary>Whatever its version.</summary>
    public DependencyKey? GetContentByName(string name) => cache.Where(key => key.Name == name).Select(static key => (DependencyKey?)key).FirstOrDefault();

    public string PathOf(string name) => Path.Combine(CachePath, name);

    public static void Delete(string file)
    {
        try
        {
            SafeFile.Insist(() => File.Delete(file));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // The next start tries again.
        }
    }

    /// <summary>Moves a finished file in. What it replaces stays until it is there.</summary>
    public void Add(DependencyKey key, string file)
    {
        var target = PathOf(key.Name);
        var backup = target + DeleteFileExtension;
        if (File.Exists(target))
            SafeFile.Insist(() => File.Move(target, backup, true));
        try
        {
            SafeFile.Insist(() => File.Move(file, target));
        }
        catch
        {
            if (File.Exists(backup))
                SafeFile.Insist(() => File.Move(backup, target));
            throw;
        }
        Delete(backup);
        if (cache.Contains(key))
            return;
        if (GetContentByName(key.Name) is { } older)
            Forget(older);
        File.Create(MarkerOf(key)).Dispose();
        cache.Add(key);
    }

    public void Remove(DependencyKey key)
    {
        if (!cache.Contains(key))
            return;
        Forget(key);
        Delete(PathOf(key.Name));
    }

    public void RemoveFilesNotIn(IReadOnlyCollection<DependencyKey> wanted)
    {
        foreach (var key in cache.Where(key => !wanted.Contains(key)).ToArray())
            Remove(key);
    }

    private void Forget(DependencyKey key)
    {
        cache.Remove(key);
        Delete(MarkerOf(key));
    }

    private string MarkerOf(DependencyKey key) => PathOf($"{key.Name}{VersionSeparator}{key.Version}{CacheKeyExtension}");

    private bool Recognise(string marker)
    {
        var end = marker.LastIndexOf(VersionSeparator);
        return end > 0 && Version.TryParse(marker[(end + 1)..], out var version) && File.Exists(PathOf(marker[..end]))
            && cache.Add(new DependencyKey(marker[..end], version));
    }
}
