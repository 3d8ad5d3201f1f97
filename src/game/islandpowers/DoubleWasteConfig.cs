[NotBuilt]
public partial class DoubleWasteConfig : ValidatedScriptableObject, IIslandFeatureConfigDb
{
    public bool doubleWasteFeatureEnabled;
    public IslandFeatureConfig[] doubleWasteIslandConfig = [];

    public static DoubleWasteConfig? Inst => LorvaneGlobals.Inst?.doubleWasteConfig;

    public IslandFeatureConfig[] Configs
    {
        get => doubleWasteIslandConfig;
        set => doubleWasteIslandConfig = value;
    }

    public bool PreferStripDisabledConfigs => true;

    public bool IsDoubleWasteEnabled(int trackId, int islandId, bool checkBenefits) => false;
}

/// <summary>Swaps the tops of the two waste piles.</summary>
[NotBuilt]
public partial class DoubleWasteUIController : Component
{
    public void Show(Vector3 holdPilePos)
    {
    }

    public void Hide()
    {
    }

    public void PlayFX()
    {
    }

    public void OnButtonClicked(bool leftTapped)
    {
    }
}
