[NotBuilt]
public partial class PerkMeterUIController : Component
{
    public PerkCfgData? perkCfg;

    public void ResetBar()
    {
    }

    public void Setup(float progress, bool volcanoErupted, PerkCfgData? perkCfg, bool animate, int index)
    {
    }

    public void StartProgressFromBoosterCard(float addedDeltaProgress)
    {
    }
}

[NotBuilt]
public partial class VolcanoMeterUIController : Component
{
    public void Setup(float progress)
    {
    }
}

[NotBuilt]
public partial class VolcanoUI : Component
{
    public void SetState(ClubPerksModel perks, bool needWakeAnimation)
    {
    }

    public void SetOutline()
    {
    }

    public void Hide() => GameObject.SetActive(false);

    public CoroutineHandle? PlayTributeAnimation(ClubPerksModel perks, int tributeNum) => null;
}

[NotBuilt]
public partial class ZivoCharacterAnimator : Component
{
    public void PlayAnimation(string name)
    {
    }
}

[NotBuilt]
public partial class ClubPerkTributeButtonController : Component
{
    public const string CONTEXT_RESULTS = "Results";

    public string context = "";

    public void RefreshButtonState()
    {
    }

    public void SetClickable(bool clickable)
    {
    }
}

[NotBuilt]
public partial class PerkNumeralData : DataAsset
{
    public static PerkNumeralData Inst { get; } = new();

    public Sprite? FindSprite(string? iconId) => null;

    public static Sprite? FindSprite(PerkModel perk) => null;
}

[NotBuilt]
public partial class ClubPerkListItem : Component
{
    public PerkModel? perk;
}

[NotBuilt]
public partial class ClubPerkTributeIslandUIController : Component
{
    public static ClubPerkTributeIslandUIController? Inst { get; protected set; }

    public void HideAll()
    {
    }

    public void Show(IMokuLevelNodeBase levelNode_)
    {
    }
}

[NotBuilt]
public partial class ClubPerkIslandUIController : Component
{
    public static ClubPerkIslandUIController? Inst { get; protected set; }

    public static bool IsShowing => false;

    public static void DEBUG_ResetPerkFTUEData()
    {
    }
}

[GameService]
public interface IClubPerksController
{
    bool AreTributesAvailableForFindButton();
}
