using System.Collections;

/// <summary>Shows the letters that tell the story of the boss track.</summary>
public interface IVidoruvurevNoteController
{
    /// <summary>Ends when the player has read it.</summary>
    IEnumerator LoadAndShowNote(IVidoruvurevNotesConfig? noteConfig, Action? callback);

    void OnTapToContinueButtonClicked();
}

/// <inheritdoc cref="IVidoruvurevNoteController"/>
public sealed class VidoruvurevNoteController(IVidoruvurevAnalytics analytics, ITextWrapper textWrapper, ICustomLogger logger) : IVidoruvurevNoteController
{
    private const float LoadingTimeout = 15;

    private Action? callback;

    public IEnumerator LoadAndShowNote(IVidoruvurevNotesConfig? noteConfig, Action? callback)
    {
        if (noteConfig == null)
        {
            logger.ErrorLog("VidoruvurevNoteController.LoadAndShowNote() - passed NoteConfig is null");
            yield break;
        }
        this.callback = callback;
        yield return Sole<VidoruvurevNoteView>.DoUse(view =>
        {
            view.SetupNoteText(Translate(noteConfig.NoteOpeningId), Translate(noteConfig.NoteTextId), Translate(noteConfig.NoteClosingId),
                noteConfig.NoteSender);
            if (!string.IsNullOrEmpty(noteConfig.NoteClosingImageUrl))
                view.DownloadClosingImage(noteConfig.NoteClosingImageUrl);
            analytics.SendNotePoppedEvent(noteConfig.NoteTextId);
            view.ShowView();
        }, LoadingTimeout);
    }

    public void OnTapToContinueButtonClicked()
    {
        if (Sole<VidoruvurevNoteView>.Inst is not { } view)
        {
            logger.ErrorLog("VidoruvurevNoteController.OnTapToContinueButtonClicked() - view is null");
            return;
        }
        callback?.Invoke();
        PrefabInstance.UnloadInstance(view);
    }

    private string Translate(string key) => textWrapper.TranslateIfContains(key, []);
}

/// <summary>A letter on the paper of its sender.</summary>
[CanUnloadPrefabInstance]
public class VidoruvurevNoteView : ThemedBehaviour
{
    public GameObject? panelGO;
    public Label? toText;
    public Label? bodyText;
    public Label? fromText;

    /// <summary>Takes the place of the name, if the letter has one.</summary>
    public UrlToUIImage? fromImageUrlToUIImage;

    private UrlToImgState? fromImageState;
    private BackButtonGuard? backButton;

    public void SetupNoteText(string to, string body, string from, VidoruvurevCharacter noteSender)
    {
        (toText!.Text, bodyText!.Text, fromText!.Text) = (to, body, from);
        ShowSignature(false);
        SetThemeFromList([$"{noteSender}"]);
    }

    public void ShowView() => panelGO!.SetActive(true);

    public void DownloadClosingImage(string url) => fromImageState!.DownloadOrSetDefault(url);

    /// <summary>Wired to the whole screen.</summary>
    public void OnTapToContinueClicked() => Locator.Inst.GetRequiredService<IVidoruvurevNoteController>().OnTapToContinueButtonClicked();

    protected override void OnCreated()
    {
        if (!Sole<VidoruvurevNoteView>.Claim(this))
            return;
        fromImageState = new UrlToImgState(fromImageUrlToUIImage);
        fromImageState.onFinishedImageDownload += _ => ShowSignature(true);
        backButton = new BackButtonGuard(Locator.Inst.GetRequiredService<IHardwareEventUtils>(), nameof(VidoruvurevNoteView));
        backButton.Listen(OnTapToContinueClicked);
    }

    protected override void OnDestroyed()
    {
        Sole<VidoruvurevNoteView>.Leave(this);
        backButton?.Release();
    }

    private void ShowSignature(bool isPicture)
    {
        fromText.OrNull()?.GameObject.SetActive(!isPicture);
        fromImageUrlToUIImage.OrNull()?.GameObject.SetActive(isPicture);
    }
}
