namespace Server;

/// <summary>Pictures and downloads that the game fetches by address.</summary>
internal sealed class Files : Feature
{
    private static readonly Dictionary<string, string> Types = new()
    {
        [".png"] = "image/png", [".jpg"] = "image/jpeg", [".json"] = "application/json", [".txt"] = "text/plain; charset=utf-8",
    };

    public override void Map(Routes routes, Backend backend)
    {
        Serve(routes, "/files/", backend.Options.FilesFolder);
        Serve(routes, "/bundles/", backend.Options.BundlesFolder);
    }

    private static void Serve(Routes routes, string path, string? setting)
    {
        if (setting == null) return;
        var folder = Path.GetFullPath(setting) + Path.DirectorySeparatorChar;
        routes.Get(path + "{*path}", call =>
        {
            var file = Path.GetFullPath(folder + call["path"]);
            if (!file.StartsWith(folder, StringComparison.Ordinal) || !File.Exists(file)) return Reply.Refusal("not found", "", 404);
            return new Reply(200, File.ReadAllBytes(file)).With("Content-Type", Types.GetValueOrDefault(Path.GetExtension(file), "application/octet-stream"));
        });
    }
}
