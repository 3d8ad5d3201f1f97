/*
 * Photographs the sign-in dialog as a guest sees it, after a name is kept, when signed in and
 * while signing out. AskForName opens the dialog for the first and third picture, and the other
 * two follow a click inside it.
 */
namespace Tests.Road;

public sealed partial class PhotoTour
{
    /// <summary>The window in which one signs in, before and after.</summary>
    [WhenAskedTheory]
    [View(1280, 720, "en")]
    [View(960, 540, "de")]
    public void Account(int width, int height, string language)
    {
        using var album = OpenAlbum("account", width, height, language);
        using var player = RoadPlayer.AtLevel(30, folder, 3, album.Window);
        AskForName();
        album.Photograph("guest");
        (Sole<AccountLoginDialogView>.Inst!.nameField!.Text, Sole<AccountLoginDialogView>.Inst.passphraseField!.Text) = ("Marlu", "six shells");
        player.Click("content/new");
        player.Step(60);
        album.Photograph("kept");
        // Closes the dialog, so that the next AskForName has to open it afresh and the picture
        // shows what it reads on opening.
        player.Click("buttons/ok");
        player.Step(60);
        AskForName();
        album.Photograph("signed in");
        player.Click("content/out");
        player.Step(60);
        album.Photograph("signing out");
        player.AssertContent();

        void AskForName()
        {
            player.OpenScreen(nameof(AccountLoginDialogView));
            player.StepUntil("names can be typed", () => player.Find("content/new") != null);
            player.Step(40);
        }
    }
}
