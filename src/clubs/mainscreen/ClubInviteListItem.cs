/// <summary>Somebody whom the player could ask into his club.</summary>
public class ClubInviteListItem : Component
{
    public UserPortraitUIController? portrait;
    public Label? friendName;
    public GameObject? checkmark;

    private ClubInviteUIController list = null!;
    private string userId = "";

    public void Initialize(ClubInviteUIController list, string userId, string name, string? picture, string? facebookId)
    {
        (this.list, this.userId) = (list, userId);
        friendName!.Text = name;
        portrait!.SetSpriteById(picture, fbId: facebookId);
    }

    /// <summary>Wired to the whole face.</summary>
    public void ToggleSelection() => checkmark!.SetActive(list.Toggle(userId));
}
