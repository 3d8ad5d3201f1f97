/*
 * Reads a game's profiles out of the server's list and picks those that fit a device. The
 * constructor stores each profile under a key that KeyOf builds from platform, model and screen.
 * ProfilesFor builds the same kind of keys from the device and yields the matches; SelectAssets
 * and IsEnabledOn both let the later match win, so its order decides their results. Whoever
 * changes the key format must change it in KeyOf and ProfilesFor alike.
 */
using System.Globalization;

/// <summary>What a game of the server's list needs on which device.</summary>
public partial class VexoGame
{
    private readonly List<(string Key, ContentNode Node, VexoAsset[] Assets)> profiles = [];

    public VexoGame(ContentNode node) : this(Required(node, "gameId"), Required(node, "gameMetricPath"), Switch(node["enabled"]) ?? true,
        Switch(node["boostsEnabled"]) ?? true, node["title"]?.Text ?? "Title", node["scene"]?.Text ?? Required(node, "gameId"),
        Required(node, "versionId"))
    {
        foreach (var profile in node.Children.Where(static child => child.Name == "profiles").SelectMany(static list => list.Children))
        {
            // This query is lazy; the spread in the next line runs it, so a faulty asset throws
            // here and the whole game fails to load.
            var assets = profile.Children.Where(static child => child.Name == "asset").Select(static asset => new VexoAsset(asset));
            profiles.Add((KeyOf(profile), profile, [.. assets]));
        }
        State = Vexo.Games.GameState.Disabled;
    }

    /// <summary>What a more special profile says about a file replaces what a general one says.</summary>
    public IReadOnlyCollection<VexoAsset> SelectAssets(IPlatformInfo device)
    {
        // A replaced file keeps the place of the one it replaces. Names are compared with their
        // case, and dates play no part here.
        var assets = new OrderedDictionary<string, VexoAsset>();
        foreach (var asset in ProfilesFor(device).SelectMany(static profile => profile.Assets))
            assets[asset.TargetPath] = asset;
        return assets.Values;
    }

    /// <summary>
    /// The last matching profile that has the switch decides, and one without it leaves the
    /// decision to those before. No profile can turn on a game that is off as a whole.
    /// </summary>
    public bool IsEnabledOn(IPlatformInfo device) =>
        VexoEnabled && (ProfilesFor(device).Select(static profile => Switch(profile.Node["enabled"])).LastOrDefault(static isOn => isOn != null) ?? true);

    /// <summary>The general ones first, and of equal ones those for certain versions last.</summary>
    private IEnumerable<(string Key, ContentNode Node, VexoAsset[] Assets)> ProfilesFor(IPlatformInfo platform)
    {
        var device = new VexoDeviceInfo(platform, Screen.Width, Screen.Height);
        var (model, resolution, ratio) = ($"/{device.Model}", $"/{device.Resolution}", $"/{device.AspectRatio}");
        string[] keys =
        [
            "", resolution, ratio, resolution + ratio, model, model + resolution, model + ratio, model + resolution + ratio,
            $"{model}/{device.Device}",
        ];
        foreach (var key in keys)
        {
            var equal = profiles.Where(profile => profile.Key.Equals($"{device.Platform}{key}", StringComparison.OrdinalIgnoreCase))
                .ToLookup(static profile => profile.Node["platformVersion"] != null);
            // As the last one wins, the reversal gives precedence to the profile that stands first
            // in the list. Among those with a version, the one that stands last wins.
            foreach (var profile in equal[false].Reverse())
                yield return profile;
            // A device without a known version gets none of these.
            foreach (var profile in equal[true])
                if (device.PlatformVersion is { } version && VersionExpression.Parse(profile.Node["platformVersion"]!.Text!).MeetsVersion(version))
                    yield return profile;
        }
    }

    private static string KeyOf(ContentNode profile)
    {
        // The case doesn't matter in the list, as the key takes the enum's own spelling.
        if (!Enum.TryParse<MobilePlatform>(profile["platform"]?.Text, true, out var platform))
            throw profile.Error("Expecting profile to contain valid platform attribute");
        var model = Part("model");
        // A device counts only together with its model: platform P, model A1 and device d7 give
        // "P/A1/d7", but without the model just "P". An aspect ratio of 0 means the same as none.
        return $"{platform}{model}{(model == "" ? "" : Part("device"))}{Part("resolution")}{(Part("aspectRatio") is "/0" ? "" : Part("aspectRatio"))}";

        string Part(string name) => profile[name]?.Text is { Length: > 0 } text ? $"/{text}" : "";
    }

    /// <summary>Written as a word or a number.</summary>
    internal static bool? Switch(ContentNode? node) => node?.Text is not { } text ? null
        : bool.TryParse(text, out var isOn) ? isOn
        : int.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number != 0
        : throw node.Error("Boolean conversion expecting true/false or Int32 value");

    private static string Required(ContentNode node, string name) =>
        node[name]?.Text is { Length: > 0 } text ? text : throw node.Error($"The {node.Name} needs a {name}");
}
