using System.Collections;

/// <summary>The words of a tutorial, below the table.</summary>
public partial class LorvaneFtueSequenceController
{
    private const float TextLeaves = 0.25f;

    private bool mShowing;
    private bool mHiding;
    private bool stopCheckingForTouches = true;

    public CoroutineHandle Show(string tutorialText)
    {
        return UpdateMgr.Inst.StartSequence(DoShow(), SequenceType.RealTime);

        IEnumerator DoShow()
        {
            while (mHiding)
                yield return null;
            if (IsVisible)
                yield break;
            while (Services.Of<IVexoMenuService>().GetVexoMenuUIController() is { IsShowing: true })
                yield return null;
            IsVisible = mShowing = true;
            tutorialEventStates.OrNull()?.ChangeStateTo("show");
            yield return null;
            UpdateMgr.Inst.StartSequence(CheckForTouches(tutorialText), SequenceType.RealTime);
            mShowing = false;
        }
    }

    /// <summary>Also takes the guide's dialog away.</summary>
    public CoroutineHandle Hide()
    {
        TutorialOneHandler(null, null);
        return HideBanner();
    }

    public CoroutineHandle ChangeTutorialText(string tutorialText)
    {
        return UpdateMgr.Inst.StartSequence(DoChange());

        IEnumerator DoChange()
        {
            tutorialBannerPrefab.OrNull()?.Action("Play_textDisplayReverse");
            yield return TextLeaves;
            Write(tutorialText);
            tutorialBannerPrefab.OrNull()?.Action("Play_textDisplay");
        }
    }

    public void ImmediateShow()
    {
        IsVisible = true;
        if (stopCheckingForTouches)
            UpdateMgr.Inst.StartSequence(CheckForTouches("Welcome to Moku Island!"));
    }

    public void ImmediateHide() => (IsVisible, stopCheckingForTouches) = (false, true);

    public void MoveTutorialPosition(Vector3 movePosition)
    {
        if (tutorialBannerPrefab.Exists())
            tutorialBannerPrefab.Transform.LocalPosition += movePosition;
    }

    private CoroutineHandle HideBanner()
    {
        return UpdateMgr.Inst.StartSequence(DoHide(), SequenceType.RealTime);

        IEnumerator DoHide()
        {
            while (mShowing)
                yield return null;
            if (!IsVisible)
                yield break;
            mHiding = stopCheckingForTouches = true;
            IsVisible = false;
            tutorialEventStates.OrNull()?.ChangeStateTo("hide");
            mHiding = false;
        }
    }

    /// <summary>Lives as long as the banner shows; no touch is read.</summary>
    private IEnumerator CheckForTouches(string tutorialText)
    {
        stopCheckingForTouches = false;
        Write(tutorialText);
        while (!stopCheckingForTouches)
            yield return null;
    }

    private void Write(string text)
    {
        if (tutorialTextField.Exists())
            InlinePicText.DrawLocalizedText(tutorialTextField, text);
    }
}
