/*
 * Takes the request at the head of the queue through its turn: DoShow marks it as started,
 * OnDidStartShow lays out the panel and stops the game's timers, OnDidStartHide starts them again
 * and gives the answer, and OnDidFinishHide removes the request. The request has to stay at index
 * 0 throughout, because these steps look it up there anew. EndUnseenRequest covers a show that was
 * cut off before the panel came up. Pausing and resuming share two flags, so that a repeated call
 * changes nothing.
 */
using System.Collections;

/// <summary>From the layout of a request to its answer.</summary>
public abstract partial class GenericDialogInstanceBase
{
    /// <summary>
    /// Compared with the "yes" caption as the caller passed it, before translation, so these have
    /// to be text keys.
    /// </summary>
    private static readonly string[] Farewells = ["leave_label", "quit_quit"];

    /// <summary>Whether the game stood still before.</summary>
    private bool checkGamePaused;
    /// <summary>
    /// True from PauseGame to ResumeGame, so that a second call of either does nothing.
    /// </summary>
    private bool holdsGame;
    /// <summary>
    /// The usual look of "yes", noted at the first question before a farewell can replace it, and
    /// put back for ordinary questions.
    /// </summary>
    private Sprite? usualSprite;
    private Color? usualOutline;
    /// <summary>
    /// Where "no" stands in the template, noted before it is first moved to the centre.
    /// </summary>
    private Vector2? btnNoPos;

    protected abstract bool ShouldResizeMessageRectTransform { get; }

    protected abstract Vector2 GetYesButtonAnchorForConfirmationDialog(GenericDialogShowCfg cfg);

    protected abstract RectTransform GetMessageTextRectTransform();

    protected abstract void SetTitleText(string text);

    protected abstract void SetMessageText(string text);

    protected abstract void SetTimerText(string text);

    public override CoroutineHandle? WaitHide()
    {
        var hiding = base.WaitHide();
        EndUnseenRequest();
        return hiding;
    }

    /// <summary>A turn whose request was taken back ends quietly.</summary>
    protected override IEnumerator DoShow()
    {
        // An empty enumerator ends the show at once, without laying out a panel that has nothing
        // to say.
        if (PeekCfg() is not { } cfg)
            return Enumerable.Empty<object>().GetEnumerator();
        // Set before the show begins: from here on HideSpecificDialog hides the dialog instead of
        // just dropping the request, and EndUnseenRequest owes it an answer.
        cfg.startedShowing = true;
        return base.DoShow();
    }

    protected override void OnDidStartShow()
    {
        base.OnDidStartShow();
        PauseGame();
        // Escape answers this, and takes back nothing that was being typed beneath it.
        EventSystem.Current?.SetSelected(null);
        if (!TryGetGenericDialogCfg(out var cfg))
        {
            Hide();
            return;
        }
        LayOutButtons(cfg);
        LayOutPicture(cfg);
        titleWoodBlock!.SetActive(cfg.title.Length > 0);
        timerObj.OrNull()?.SetActive(cfg.callbackTimer != null);
        // Fills in the countdown now; otherwise the label would keep its old text until the next
        // heartbeat.
        OnHeartBeat();
        SetTitleText(Text.Inst.TranslateIfContains(cfg.title));
        SetMessageText(cfg.isMessageTranslated ? cfg.message : Text.Inst.TranslateIfContains(cfg.message));
    }

    protected override void OnInterruptShow()
    {
        base.OnInterruptShow();
        ResumeGame();
    }

    protected override void OnInterruptHide()
    {
        base.OnInterruptHide();
        // The start of the hide had let the timers run again, so a dialog that stays after all has
        // to stop them once more.
        PauseGame();
    }

    protected override void OnDidStartHide()
    {
        base.OnDidStartHide();
        // Comes before the answer: if a callback stops the timers itself, a later resume would
        // undo that.
        ResumeGame();
        if (TryGetGenericDialogCfg(out var cfg))
            Answer(cfg);
    }

    protected override void OnDidFinishHide()
    {
        // The request leaves the queue here and not when it is answered, so that the next one
        // doesn't move up while this one is still on screen. The queue may be empty if the dialog
        // came up without a request.
        if (genericCfgs.Count > 0)
            genericCfgs.RemoveAt(0);
        // A hide that was interrupted may have gone on all the same.
        ResumeGame();
        base.OnDidFinishHide();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        // While the application quits, callbacks are no longer run.
        if (!QuitDetector.IsQuitting)
            EndUnseenRequest();
    }

    private static void Draw(Label? label, string text) => InlinePicText.DrawLocalizedText(label, Text.Inst.TranslateIfContains(text));

    private void PaintYes(bool isFarewell)
    {
        var (image, label) = (btnYesObj!.GetComponent<Image>()!, btnYesTextUI!);
        usualSprite ??= image.Sprite;
        usualOutline ??= label.Outline;
        (image.Sprite, label.Outline) = isFarewell ? (farewellSprite, farewellOutline) : (usualSprite, usualOutline);
    }

    private void LayOutButtons(GenericDialogShowCfg cfg)
    {
        var isAlert = cfg.genericType is GenericDialogType.Alert or GenericDialogType.AnimalSanctuary_Alert_Inline_Title;
        var isQuestion = cfg.genericType == GenericDialogType.Confirmation;
        // Whatever is neither alert nor question is laid out as a choice, so a new dialog type
        // would get the ad and coin buttons unless it is added above.
        var isChoice = !isAlert && !isQuestion;
        btnOKObj!.SetActive(isAlert);
        // Where "no" is all that can be answered, it stands alone.
        var isOnlyNo = isQuestion && cfg.btnYesText.Length == 0;
        // For example, a confirmation with an empty "yes" caption and no cross shows "no" alone,
        // in the centre. With the cross asked for, "no" is off and the cross takes its part.
        btnYesObj!.SetActive(isQuestion && !isOnlyNo);
        btnNoObj!.SetActive(isQuestion && !cfg.showExitButton);
        btnNoExitObj!.SetActive(isChoice || isQuestion && cfg.showExitButton);
        btnAdGroup!.SetActive(isChoice);
        // Resets what the previous request left behind, so that closing without a choice counts as
        // NO or CLOSE.
        confirmState = GenericDialogConfirmState.NO;
        choiceValue = GenericDialogChoiceState.CLOSE;
        if (isAlert)
            Draw(btnTextUI, cfg.btnText);
        if (isQuestion)
        {
            PaintYes(Farewells.Contains(cfg.btnYesText));
            btnYesObj.RectTransform.AnchoredPosition = GetYesButtonAnchorForConfirmationDialog(cfg);
            btnNoPos ??= btnNoObj.RectTransform.AnchoredPosition;
            btnNoObj.RectTransform.AnchoredPosition = isOnlyNo ? btnYesPosWhenCentered : btnNoPos.Value;
        }
        Draw(isChoice ? btnAdTextUI : btnYesTextUI, cfg.btnYesText);
        Draw(isChoice ? btnCoinTextUI : btnNoTextUI, cfg.btnNoText);
    }

    private void LayOutPicture(GenericDialogShowCfg cfg)
    {
        var hasPicture = cfg.img.Exists();
        imgUI!.Sprite = cfg.img;
        imgUI.Material = hasPicture ? cfg.mat : null;
        if (hasPicture)
        {
            imgUI.RectTransform.SetSize(cfg.img!.PixelSize * cfg.imgScaleFactor);
            // Reckoned from the fixed origin and not from the present place, so that the offsets
            // of successive requests don't add up.
            imgUI.RectTransform.AnchoredPosition = imgOriginPos + new Vector2(0, cfg.imgPosYDelta);
        }
        imgUI.GameObject.SetActive(hasPicture);
        if (!ShouldResizeMessageRectTransform)
            return;
        var place = hasPicture ? contentSizeWhenImgActive : contentSizeWhenImgInactive;
        var message = GetMessageTextRectTransform();
        message.SetSize(0, place.y);
        message.LocalPosition = message.LocalPosition with { x = place.x };
    }

    private void PauseGame()
    {
        // A repeated call must stop here: it would read the pause made by this dialog as the state
        // from before, and the timers would stay stopped.
        if (holdsGame || Lorvane.Inst.OrNull() is not { } game)
            return;
        (holdsGame, checkGamePaused) = (true, game.IsGamePaused);
        game.StopTimers();
    }

    private void ResumeGame()
    {
        // A game that already stood still before the dialog is left that way.
        if (holdsGame && !checkGamePaused)
            Lorvane.Inst.OrNull()?.StartTimers();
        holdsGame = false;
    }

    /// <summary>
    /// Reports the result, then runs the callbacks. A choice of LEFT is reported as "confirmed_ad";
    /// CLOSE falls through to "dismissed", because the third case leaves out ad choices.
    /// </summary>
    private void Answer(GenericDialogShowCfg cfg)
    {
        var result = cfg.genericType switch
        {
            GenericDialogType.Alert => "confirmed",
            GenericDialogType.AdGroup when choiceValue != GenericDialogChoiceState.CLOSE => $"confirmed_{AdGroupChoice(choiceValue)}",
            not GenericDialogType.AdGroup when confirmState == GenericDialogConfirmState.YES => "confirmed",
            _ => "dismissed",
        };
        UIAnalyticHelper.SendLegacyUIEvent("generic_dialog", cfg.genericType.ToString(), cfg.title, result,
            cfg.playerClickedButton ? "player" : "system", IsErrorString(cfg.message) || IsErrorString(cfg.title) ? 2 : 1, 0, attr36: cfg.message);
        try
        {
            // An exception in one callback skips those after it. Alert, Confirm and AdChoice fill
            // in one kind each.
            cfg.callback?.Invoke();
            cfg.callbackBool?.Invoke(confirmState == GenericDialogConfirmState.YES);
            cfg.callbackChoice?.Invoke(choiceValue);
        }
        catch (Exception exception)
        {
            // Whatever the caller does with the answer, the dialog has to go.
            Log.Exception(exception, this);
        }
    }

    /// <summary>A request whose show was cut short before the panel appeared gets its answer all the same, and makes room for the next.</summary>
    private void EndUnseenRequest()
    {
        // While the panel is on or a show or hide still runs, the usual path gives the answer. A
        // request that hasn't started keeps its place in the queue.
        if (IsShowingDialog || IsRunning(showCo) || IsRunning(hideCo) || PeekCfg() is not { startedShowing: true } cfg)
            return;
        // Removed before it is answered, so that a callback that leads back here doesn't get the
        // same request answered twice. The state is reset as well, since the layout that normally
        // does so may not have run.
        genericCfgs.RemoveAt(0);
        (confirmState, choiceValue) = (GenericDialogConfirmState.NO, GenericDialogChoiceState.CLOSE);
        Answer(cfg);
    }
}
