/// <summary>Explains a screen step by step: a guide speaks, a light falls on what he means, and an arrow points at it.</summary>
public partial class FtueDialogUIView : UIBaseController
{
    /// <summary>The box with the words. Each step says where it stands.</summary>
    public Transform rootGO = null!;

    /// <summary>Covers the panel; arrows are placed from its lower left corner.</summary>
    public Transform arrowGOParent = null!;

    [OptionalReference]
    public GameObject? arrowGO;
    public GameObject dialogGO = null!;
    public Label dialogText = null!;
    public Label buttonText = null!;

    // The guides.
    public GameObject actorZuvGO = null!;
    public GameObject actorMiniMokusGO = null!;
    public GameObject actorMokuReady = null!;

    /// <summary>
    /// Stays null in an instance whose claim fails in OnCreated; the methods that use it with !
    /// count on the instance that won.
    /// </summary>
    private FtueDialogUIController? controller;

    public static FtueDialogUIView? Inst => Sole<FtueDialogUIView>.Inst;

    public static void LoadAndCall(Action<FtueDialogUIView?> action, bool callOnFailure, bool activityIndicator) =>
        Sole<FtueDialogUIView>.Use(action, callOnFailure, activityIndicator);

    public void Show(FtueFlow ftueFlow)
    {
        // Shows the panel itself; the controller then pauses the back button, picks the guide and
        // sets the first step.
        Show();
        controller!.Show(ftueFlow);
    }

    /// <summary>
    /// Takes away just the arrow and the panel. The running step and the back button's pause are
    /// ended by the controller's GiveUp.
    /// </summary>
    public override void Hide()
    {
        ResetArrow();
        base.Hide();
    }

    public void OkButtonClicked() => controller!.OkButtonClicked();

    /// <summary>
    /// Releases the back button without ending the tutorial; a later GiveUp doesn't resume it a
    /// second time.
    /// </summary>
    public void ResumeBackButton_Ftue() => controller!.ResumeBackButton();

    public Transform RootGO() => rootGO;

    public GameObject DialogGO() => dialogGO;

    public void UpdateDialogText_BasedUponLocalizationKey(string key) => ChangeLocalizedText(dialogText, key);

    public void UpdateButtonText_BasedUponLocalizationKey(string key) => ChangeLocalizedText(buttonText, key);

    /// <summary>
    /// A label without a LocalizeTextMeshProText keeps its old text, and no error is logged.
    /// </summary>
    public static void ChangeLocalizedText(Label textLabel, string key) =>
        textLabel.GetComponent<LocalizeTextMeshProText>()?.ChangeTextBasedUponLocalizationKey(key);

    public void SetActorToZuv() => SetActor(actorZuvGO);

    public void SetActorToMiniMokus() => SetActor(actorMiniMokusGO);

    public void SetActorToMoku() => SetActor(actorMokuReady);

    /// <summary>
    /// Null matches none of the guides, so all three are switched off.
    /// </summary>
    public void SetActorsOff() => SetActor(null);

    protected override void OnCreated()
    {
        // An instance that doesn't get the claim stops here, without a controller or a camera.
        if (!Sole<FtueDialogUIView>.Claim(this))
            return;
        controller = new FtueDialogUIController(this, Locator.Inst.GetRequiredService<IHardwareEventUtils>());
        MainCanvas?.WorldCamera = Camera.Main;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // A dialog destroyed in the middle of a tutorial would otherwise leave the back button
        // paused. The finishedCallback isn't called on this way out.
        if (Sole<FtueDialogUIView>.Leave(this))
            controller?.GiveUp();
    }

    private void SetActor(GameObject? actor)
    {
        // Goes through all the guides each time, so the one from an earlier tutorial disappears
        // when another is chosen.
        foreach (var one in (GameObject[])[actorZuvGO, actorMiniMokusGO, actorMokuReady])
            one.SetActive(one == actor);
    }
}
