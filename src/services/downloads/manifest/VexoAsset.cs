using System.Buffers.Binary;
using System.Globalization;
using System.Security.Cryptography;

/// <summary>One file that the game can fetch, as the list of its server describes it.</summary>
public sealed class VexoAsset
{
    private const string DateFormat = "yyyy-MM-dd'T'HH:mm:ss'Z'";

    public VexoAsset(ContentNode node)
    {
        Name = Text(node, "name");
        ContentPath = Text(node, "url");
        TargetPath = Text(node, "targetName");
        MD5Hash = Text(node, "md5Hash");
        Size = long.Parse(node["fileSize"]?.Text ?? "0", CultureInfo.InvariantCulture);
        ActiveVersion = Version.Parse(Text(node, "activeVersion"));
        if (node["minVersion"] is { } lowest && Version.Parse(lowest.Text!) > ActiveVersion)
            throw node.Error("minimumVersion must be <= activeVersion");
        IsRequired = VexoGame.Switch(node["required"]) ?? true;
        StartDate = Date(node["startDate"], DateTime.MinValue);
        EndDate = Date(node["endDate"], DateTime.MaxValue);
        if (StartDate >= EndDate)
            throw node.Error("start date >= end date");
        // The list comes from outside, and these names become paths.
        if (Path.GetFileName(TargetPath) != TargetPath || TargetPath is "." or ".." || TargetPath.Contains('\\'))
            throw node.Error($"'{TargetPath}' is no plain file name");
        if (!ContentPath.StartsWith('/') || ContentPath.StartsWith("//", StringComparison.Ordinal) || ContentPath.Split('/', '\\').Contains(".."))
            throw node.Error($"'{ContentPath}' leads away from the content's server");
    }

    public string Name { get; }

    /// <summary>Stands behind the server's address as it is.</summary>
    public string ContentPath { get; }

    /// <summary>The file's name here.</summary>
    public string TargetPath { get; }

    public string MD5Hash { get; }

    /// <summary>In bytes; 0 where the list doesn't tell.</summary>
    public long Size { get; }

    public Version ActiveVersion { get; }

    /// <summary>One that isn't comes and goes with its dates.</summary>
    public bool IsRequired { get; }

    public DateTime StartDate { get; }

    public DateTime EndDate { get; }

    public DependencyKey DependencyKey => new(TargetPath, ActiveVersion);

    public bool IsActive => IsRequired || DateTime.UtcNow >= StartDate && DateTime.UtcNow < EndDate;

    public bool IsExpired => !IsRequired && DateTime.UtcNow >= EndDate;

    /// <summary>A file's digest as a version: so the version tells whether the file is sound.</summary>
    public static Version VersionOf(byte[] file) => VersionOf(new MemoryStream(file));

    public static Version VersionOf(Stream file)
    {
        var digest = MD5.HashData(file);
        return new Version(Part(0), Part(4), Part(8), Part(12));

        int Part(int at) => BinaryPrimitives.ReadInt32BigEndian(digest.AsSpan(at)) & int.MaxValue;
    }

    private static string Text(ContentNode node, string name) =>
        node[name]?.Text is { } text && !string.IsNullOrWhiteSpace(text) ? text : throw node.Error($"The {node.Name} needs a {name}");

    private static DateTime Date(ContentNode? node, DateTime absent) => node?.Text is not { } text ? absent
        : DateTime.ParseExact(text, DateFormat, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal);
}
