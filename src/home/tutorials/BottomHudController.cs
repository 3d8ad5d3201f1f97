public interface IBottomHudController
{
    void ToggleClubMainBottomButtons(bool on);

    void UpdateClubCompetitionHudIconImgForNormalState(Sprite sprite);

    void UpdateClubCompetitionHudIconImgForRewardState(Sprite sprite);

    void UpdateClubRaceHudIconImg(Sprite sprite);

    void TryLoadClubRaceHudButtonView();
}

/// <summary>The buttons at the bottom of the home screen.</summary>
[NotBuilt]
public partial class BottomHudController : Component, IBottomHudController
{
    public FreeCoinsHUDController? freeCoinsHud;

    public static BottomHudController? Inst { get; protected set; }

    public static void ProcessBadgeHighlight(GameObject[] objects, bool shouldHighlight)
    {
    }

    public void ToggleClubMainBottomButtons(bool on)
    {
    }

    public void UpdateClubCompetitionHudIconImgForNormalState(Sprite sprite)
    {
    }

    public void UpdateClubCompetitionHudIconImgForRewardState(Sprite sprite)
    {
    }

    public void UpdateClubRaceHudIconImg(Sprite sprite)
    {
    }

    public void TryLoadClubRaceHudButtonView()
    {
    }
}
