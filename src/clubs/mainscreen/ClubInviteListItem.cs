/// <summary>Somebody whom the player could ask into his club.</summary>
public class ClubInviteListItem : Component
{
    public UserPortraitUIController? portrait;
    public Label? friendName;
    public GameObject? checkmark;

    private ClubInviteUIController list = null!;

    public string UserId { get; private set; } = "";

    internal void Initialize(ClubInviteUIController list, ClubInviteUIController.Candidate one)
    {
        (this.list, UserId) = (list, one.UserId);
        friendName!.Text = one.Name;
        portrait!.SetSpriteById(one.Picture, fbId: one.FacebookId);
    }

    public void SetSelected(bool selected) => checkmark!.SetActive(selected);

    /// <summary>Wired to the whole face.</summary>
    public void ToggleSelection() => list.Toggle(this);
}
