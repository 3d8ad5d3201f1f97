[NotBuilt]
public partial class ZivoCharacterAnimator : Component
{
    public void PlayAnimation(string name)
    {
    }
}

[NotBuilt]
public partial class ClubPerkListItem : Component
{
    public PerkModel? perk;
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
