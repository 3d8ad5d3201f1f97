using System.Text.Json.Nodes;

namespace Server;

/// <summary>The player's privacy decisions. They come one by one and go down with his record.</summary>
internal sealed class Consents : Feature
{
    /// <summary>Names in the post and in the record, which differ.</summary>
    private static readonly Dictionary<string, (string Record, (string Posted, string Stored)[] Members)> Regimes = new()
    {
        ["gdpr"] = ("gdprPlayerData",
        [
            ("ageGate", "ageGateOk"), ("tosConsentVersion", "tosConsentVersion"), ("gameConsent", "gameConsentOk"),
            ("adsConsent", "adsConsentOk"), ("secondsSpentUntilDecision", "secondsToDecision"), ("timestamp", "timestamp"),
        ]),
        ["privacy/ccpa"] = ("ccpaPlayerData",
        [
            ("ageGatePrivacyPolicyTOS", "ageGatePrivacyPolicyTOSOk"), ("isCaResident", "isCaResident"),
            ("tosConsentVersion", "tosConsentVersion"), ("secondsToDecision", "secondsToDecision"), ("timestamp", "timestamp"),
        ]),
        ["privacy/row"] = ("rowPlayerData",
        [
            ("gameConsent", "gameConsentOk"), ("tosConsentVersion", "tosConsentVersion"),
            ("secondsToDecision", "secondsToDecision"), ("timestamp", "timestamp"),
        ]),
    };

    public override void Map(Routes routes, Backend backend)
    {
        foreach (var (path, (record, members)) in Regimes)
            routes.Post(path, call => Keep(call, record, members));
    }

    private static Reply Keep(Call call, string record, (string Posted, string Stored)[] members)
    {
        // A decision made before the player had a record stays with the game, which keeps it anyway.
        if (call.Caller == "" || Players.Find(call.Store, call.Caller) is not { } player) return new JsonObject();
        player.Record[record] = new JsonObject(members.Select(member => KeyValuePair.Create(member.Stored, call.Body[member.Posted]?.DeepClone())));
        Players.Save(call.Store, player);
        return new JsonObject();
    }
}
