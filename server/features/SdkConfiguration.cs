using System.Text.Json.Nodes;

namespace Server;

/// <summary>
/// What the game's packages ask for themselves, from <c>sdk/</c>: one document of settings, and typed values of which they name the types that they want.
/// </summary>
internal sealed class SdkConfiguration : Feature
{
    public override void Map(Routes routes, Backend backend)
    {
        var files = ConfigurationFiles.Read(backend.Options.ConfigurationFolder, "sdk").ToList();
        var document = new JsonObject(files.SelectMany(static file => file.Content).Where(static section => section.Key != Types)
            .Select(static section => KeyValuePair.Create(section.Key, section.Value?.DeepClone())));
        var types = files.Select(static file => file.Content[Types]).OfType<JsonObject>().SelectMany(static types => types)
            .ToDictionary(static type => type.Key, static type => type.Value!.AsObject());
        routes.Get("/v1/{package}/{platform}/brontal_sdk_config.json", _ => document.DeepClone());
        routes.Post("/v1/apps/{key}/configuration", call =>
            new JsonArray([.. (call.Body["configTypes"] as JsonArray ?? []).SelectMany(type => Properties((string?)type ?? "", types))]));
        // Who has never said anything goes by what his game knows.
        routes.Get("/v1/apps/{key}/user/{id}/data_sharing_consent", static call =>
            Players.Find(call.Store, call["id"])?.Record["gdprPlayerData"]?["adsConsentOk"] is JsonValue consent ? Reply.Text(Reply.Write(consent))
                : new JsonObject { ["error"] = "no record" });
    }

    private const string Types = "types";

    /// <summary>A value's name may be followed by its tags. A type without values gets one that nobody looks for, or the game would ask again at every turn.</summary>
    private static IEnumerable<JsonNode> Properties(string type, Dictionary<string, JsonObject> types)
    {
        foreach (var (name, value) in types.GetValueOrDefault(type) ?? new JsonObject { ["none"] = "" })
        {
            var words = name.Split(' ');
            yield return new JsonObject
            {
                ["key"] = words[0], ["id"] = $"{type}.{name}", ["version"] = 1, ["configType"] = type,
                ["value"] = value is JsonValue text && text.TryGetValue<string>(out var plain) ? plain : Reply.Write(value),
                ["tags"] = new JsonArray([.. words.Skip(1).Select(static tag => JsonValue.Create(tag))]),
            };
        }
    }
}
