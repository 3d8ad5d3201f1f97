using System.Text.Json.Nodes;

namespace Server;

/// <summary>
/// The settings that the game asks for at each start, from <c>app/*.json</c>: one object of sections over all files.
/// A section that is missing leaves the game at its defaults.
/// </summary>
internal sealed class AppConfiguration : Feature
{
    public override void Map(Routes routes, Backend backend)
    {
        var sections = new JsonObject();
        foreach (var (file, content) in ConfigurationFiles.Read(backend.Options.ConfigurationFolder, "app"))
            foreach (var (name, section) in content)
                if (!sections.TryAdd(name, section?.DeepClone())) throw new InvalidDataException($"{file}: section \"{name}\" stands in another file too.");
        Reply reply = sections;
        routes.Post("index", _ => reply);
        routes.Post("/rest/index", _ => reply);
    }
}
