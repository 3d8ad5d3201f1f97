/// <summary>A profile that offers something to do about clubs.</summary>
public interface IPlayerProfileClubButtonView
{
    void ShowClubButton(string text);

    void HideClubButton();

    void SetClubButtonInteractable(bool state);

    void InitFriendCenterButton();

    bool ViewStillActive();

    void Hide();
}
