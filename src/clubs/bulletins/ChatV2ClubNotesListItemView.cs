/// <summary>A note, to be read.</summary>
public class ChatV2ClubNotesListItemView : Component
{
    public Image? backgroundImage;
    public Color defaultBackgroundColor = Color.white;
    public Color adminBackgroundColor = Color.white;
    public UserPortraitUIController? portrait;
    public Label? usernameText;

    /// <summary>Without a title its room is the text's.</summary>
    public Label? titleText;
    public Label? msgText;

    /// <summary>
    /// Null until the first Setup. ChatV2ClubNotesView searches its rows by this to find the one to
    /// scroll to.
    /// </summary>
    public ClubBulletinModel? Note { get; private set; }

    public void Setup(ClubBulletinModel note)
    {
        Note = note;
        // Set for both kinds of note, because a row is used again for other notes and would
        // otherwise keep its former colour.
        backgroundImage!.Color = note.IsAdminBulletin() ? adminBackgroundColor : defaultBackgroundColor;
        portrait!.SetSpriteById(note.picId, fbId: note.facebookId);
        usernameText!.Text = note.Author;
        (titleText!.Text, msgText!.Text) = (note.GetTitle(), note.GetText());
        // Switched both ways, since an earlier note without a title may have hidden it.
        titleText.GameObject.SetActive(titleText.Text.Length > 0);
    }
}
