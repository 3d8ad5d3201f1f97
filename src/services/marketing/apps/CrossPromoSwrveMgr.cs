using Halcyra.Utils.Json;

/// <summary>Hooks for a marketing service that this game doesn't have.</summary>
public class CrossPromoSwrveMgr
{
    public static CrossPromoSwrveMgr Inst => field ??= new();

    public void ProcessCrossPromoButtonClick(string json)
    {
    }

    public void ProcessCrossPromoOffer(Dictionary<string, object?> promoDataDict)
    {
    }

    public void ProcessSwrveCrossPromoRewards()
    {
    }

    public bool HasCorrectJsonKeys(Dictionary<string, object?> promoDataDict) => true;

    public bool CheckAppInstallationForSwrve(string gameId) => InstallationDetectDb.Inst?.IsInstalled(gameId) ?? false;

    public bool IsGameIdValid(string gameId) => InstallationDetectDb.Inst?.GetGameInfo(gameId) != null;

    public void VisitAppStore(string url) => CrossPromo.VisitStore(url);

    public Dictionary<string, object?>? ParseJsonPromoData(string json) =>
        JsonText.TryParse(json, out var value) ? value as Dictionary<string, object?> : null;
}

public class SwrveDriver : Component
{
}
