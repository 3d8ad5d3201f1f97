public interface IPlayerProfileClubButtonView
{
    void ShowClubButton(string text);

    void HideClubButton();

    void SetClubButtonInteractable(bool state);

    void InitFriendCenterButton();

    bool ViewStillActive();

    void Hide();
}

/// <summary>The club button of a profile: invite, ask to join or recommend.</summary>
[NotBuilt]
public partial class PlayerProfileClubButtonController(IPlayerProfileClubButtonView view, IGenericDialogManager genericDialogManager,
    IFacebookService facebookService)
{
    protected IPlayerProfileClubButtonView View { get; } = view;

    protected IGenericDialogManager GenericDialogManager { get; } = genericDialogManager;

    protected IFacebookService FacebookService { get; } = facebookService;

    public void DisableClubButton() => View.HideClubButton();

    public void UpdateClubButtons(PlayerData playerData, PlayerProfileShowCfg showCfg)
    {
        View.HideClubButton();
        View.InitFriendCenterButton();
    }

    public void OnClickClubButton(PlayerProfileShowCfg showCfg)
    {
    }
}
