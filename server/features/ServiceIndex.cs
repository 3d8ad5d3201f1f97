using System.Security.Cryptography;
using System.Text;
using System.Text.Json.Nodes;

namespace Server;

/// <summary>Tells by key where other services are, and gives each device the id under which events are counted.</summary>
internal sealed class ServiceIndex : Feature
{
    private static readonly Dictionary<string, string> Endpoints = new()
    {
        ["halcyra-lorvane-liveops.liveOps.v1"] = "liveops/compressed",
        ["halcyra-lorvane-liveops.liveOpsCompressed.v1"] = "liveops/compressed",
        ["halcyra-lorvane-liveops.liveOpsCompress.v1"] = "liveops/compressed",
        ["halcyra-lorvane-analytics.analyticEvents.v1"] = "analytic/events",
    };

    public override void Map(Routes routes, Backend backend) => routes.Post("/rest/v2/index", call =>
    {
        var resources = new JsonObject();
        foreach (var name in call["resources"].Split(','))
            if (Describe(name, call) is { } resource) resources[name] = resource;
        return resources;
    });

    private static JsonObject? Describe(string resource, Call call) => resource switch
    {
        "endpoints" => new JsonObject
        {
            ["version"] = "1",
            ["values"] = new JsonObject(Endpoints.Select(endpoint => KeyValuePair.Create(endpoint.Key, (JsonNode?)new JsonObject
            {
                ["value"] = new Uri(call.Request.Origin, Routes.Base + endpoint.Value).AbsoluteUri,
                ["metadata"] = new JsonObject { ["labels"] = new JsonArray() },
            }))),
        },
        "device" => new JsonObject { ["synthetic_id"] = SyntheticId((string?)call.Body["appIdentity"]?["install_id"] ?? "") },
        _ => null,
    };

    /// <summary>The same for every request of one installation, and nothing that leads back to it.</summary>
    private static string SyntheticId(string installId) =>
        new Guid(SHA256.HashData(Encoding.UTF8.GetBytes("synthetic " + installId)).AsSpan(0, 16)).ToString();
}
