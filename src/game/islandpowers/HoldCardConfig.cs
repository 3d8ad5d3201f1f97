[NotBuilt]
public partial class HoldCardConfig : ValidatedScriptableObject, IIslandFeatureConfigDb
{
    public bool holdCardFeatureEnabled;
    public IslandFeatureConfig[] holdCardIslandConfig = [];

    public static HoldCardConfig? Inst => LorvaneGlobals.Inst?.holdCardConfig;

    public IslandFeatureConfig[] Configs
    {
        get => holdCardIslandConfig;
        set => holdCardIslandConfig = value;
    }

    public bool PreferStripDisabledConfigs => false;

    public bool IsHoldCardEnabled(int trackId, int islandId, bool checkBenefits) => false;

    public static BenefitType GetTrackWideOverrideBenefitType(int trackId) => default!;
}

/// <summary>Puts the top waste card aside and takes it back.</summary>
[NotBuilt]
public partial class HoldCardUIController : Component
{
    public bool IsShowing => false;

    public void Show(Vector3 holdPilePos)
    {
    }

    public void Hide()
    {
    }

    public void PlayFX()
    {
    }

    public void OnButtonClicked()
    {
    }
}
