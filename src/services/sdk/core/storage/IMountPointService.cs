using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;

namespace Brontal;

/// <summary>Gives each package of the SDK a folder of its own, which no path leads out of.</summary>
public interface IMountPointService
{
    /// <summary>Kept for ever.</summary>
    MountPoint GetMountPointForLocalPersistentStorage(string identifier);

    /// <summary>May vanish between two runs.</summary>
    MountPoint GetMountPointForLocalTemporaryStorage(string identifier);

    /// <summary>Names the folder of an identifier. Counts only before somebody asks for it.</summary>
    void AddLegacyPathForPersistentStorageIdentifier(string identifier, string relativePath);
}

public sealed class StandardMountPointService : IMountPointService
{
    private readonly ConcurrentDictionary<(string Root, string Identifier), MountPoint> mountPoints = new();
    private readonly ConcurrentDictionary<string, string> legacyPaths = new();

    public MountPoint GetMountPointForLocalPersistentStorage(string identifier) =>
        Get(Application.DataFolder, identifier, legacyPaths.GetValueOrDefault(identifier));

    public MountPoint GetMountPointForLocalTemporaryStorage(string identifier) => Get(Application.CacheFolder, identifier, null);

    public void AddLegacyPathForPersistentStorageIdentifier(string identifier, string relativePath)
    {
        ArgumentException.ThrowIfNullOrEmpty(identifier);
        _ = new MountPoint(Application.DataFolder).ConvertRelativeMountPointPathToFullPath(relativePath);
        legacyPaths.TryAdd(identifier, relativePath);
    }

    private MountPoint Get(string root, string identifier, string? folder)
    {
        ArgumentException.ThrowIfNullOrEmpty(identifier);
        return mountPoints.GetOrAdd((root, identifier), static (key, folder) =>
            new MountPoint(Path.Combine(key.Root, folder ?? Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(key.Identifier))))), folder);
    }
}
