/*
 * Fills the dialog for an entry or for a plain message. PrepareEntry sets what may be tapped,
 * clears the old text and picks the panel's animation names, then draws the contents at once or
 * after the entry's delay. DrawContents places the dialog and sets text, character, symbols,
 * pointers, highlight and shade, and reports the screen to analytics. The pointers and the running
 * coroutines are remembered in fields, so that the next entry can hide or stop what the last one
 * left.
 */
using System.Collections;
using static LorvaneFtueCfgDB;

/// <summary>What the dialog shows of an entry.</summary>
public partial class LorvaneFtueView
{
    private const float MiniCharacterDelay = 0.2f;

    /// <summary>
    /// Holds the arrows now on show, so that HidePointers can hide exactly these.
    /// </summary>
    private readonly List<FtueArrowUIController> ftueArrows = [];
    private readonly List<FtueFingerTapManager> ftueFingers = [];
    private CoroutineHandle? posMoveCo;
    private CoroutineHandle? delayCo;
    /// <summary>
    /// Set while the interaction lock is lifted for text that appears letter by letter. It implies
    /// that showCfg exists.
    /// </summary>
    private bool pendingReDisableInteraction;

    public bool IsStillFillingInText => dialogTextUI.GetComponent<InlinePicText>() is { IsFillingIn: true };

    /// <summary>
    /// Puts back the lock that DrawContents lifted, and does nothing if none was lifted. Further
    /// calls are therefore harmless.
    /// </summary>
    public void ReDisableInteraction()
    {
        if (pendingReDisableInteraction)
            showCfg!.disableInterationWhenTransitioning = true;
        pendingReDisableInteraction = false;
    }

    /// <summary>A key, or the text itself.</summary>
    public void DrawLocalizedText(string text, float timeBetweenLetters)
    {
        var words = Text.Inst.TranslateIfContains(text);
        // The text needs a {0} for the value: 12500 coins appear as "12,500" in an English
        // culture. The coin tag wins if an entry has both tags. A text with the player's name
        // appears at once, whatever the letter time.
        if (cfg?.HasTag("coin_tutorial_new_balance") == true)
            words = string.Format(words, $"{LorvaneOnboardingConfig.Inst?.CoinTutorialAmount ?? 0:n0}");
        else if (cfg?.HasTag("player_name") == true)
            (words, timeBetweenLetters) = (string.Format(words, PlayerData.GetPlayerData().playerName), 0);
        // Without a second-style text object, the words go to the first-style one.
        if (cfg is { useDialogUIV2: true } && dialogV2Text.Exists())
            dialogV2Text.Text = words;
        else
            InlinePicText.DrawLocalizedText(dialogTextUI, words, timeBetweenLetters);
    }

    private void PrepareEntry(LorvaneFtueCfg entry)
    {
        // In the forced modes the dialog's button is dead, so the tap has to hit a named
        // exception.
        button.Interactable = entry.forceOnlyClickException == CLICK_EXCEPTION_MODE.NONE;
        buttonDialogV2.OrNull()?.Interactable = button.Interactable;
        bgImg.RaycastTarget = entry.blockClick == BLOCK_CLICK.YES;
        // Emptied now, or the last entry's words would stay visible during the delay.
        dialogTextUI.Text = "";
        dialogV2Text.OrNull()?.Text = "";
        SetAnimationNames(entry);
        // A delayed draw from the previous entry must not come on top of this one.
        delayCo?.Stop();
        if (entry.delayTimeBeforeText <= 0)
            DrawContents(entry);
        else
            delayCo = UpdateMgr.Inst.StartSequence(GameObject, DrawLater(entry.delayTimeBeforeText));

        IEnumerator DrawLater(float delay)
        {
            yield return delay;
            // Reads the current entry after the wait, since the dialog may have been closed
            // meanwhile.
            if (cfg != null)
                DrawContents(cfg);
        }
    }

    /// <summary>
    /// A message has no entry behind it, so the button works, the background lets taps through and
    /// the text appears at once.
    /// </summary>
    private void PrepareMessage()
    {
        button.Interactable = true;
        bgImg.RaycastTarget = false;
        DrawLocalizedText(message, 0);
        moreDialogSymbolGO.OrNull()?.SetActive(false);
        fingerSymbolGO.OrNull()?.SetActive(false);
        PlayZivoAnim("zivoWorried");
    }

    private void DrawContents(LorvaneFtueCfg entry)
    {
        MoveTo(entry.locator);
        dialogV1GO.SetActive(!entry.useDialogUIV2);
        dialogV2GO.OrNull()?.SetActive(entry.useDialogUIV2);
        // With the lock on, a tap could not complete text that is still appearing. It is lifted
        // here and ReDisableInteraction restores it.
        if (entry.timeBetweenLetters > 0 && showCfg!.disableInterationWhenTransitioning)
        {
            showCfg.disableInterationWhenTransitioning = false;
            pendingReDisableInteraction = true;
        }
        DrawLocalizedText(entry.message, entry.timeBetweenLetters);
        EnableCharacter(entry);
        ShowSymbol(entry);
        ShowPointers(entry);
        if (entry.needHighlight)
            Highlighter.Inst.OrNull()?.Highlight(entry.highlightObjs);
        else
            Highlighter.Inst.OrNull()?.FinishHighlight();
        darkenBgGO.SetActive(!entry.disableDarkenBg);
        // An alpha of 0.6 replaces that of the shade and keeps its colour; 0 changes nothing.
        if (entry.setDarkBgAlpha > 0 && darkenBgGO.GetComponent<Image>() is { } shade)
            shade.Color = shade.Color with { a = entry.setDarkBgAlpha };
        Report(entry);
    }

    private void Report(LorvaneFtueCfg entry)
    {
        // Without a controller or a known category, the report falls back to "ftue" and a screen
        // count of 0.
        var category = ftueController?.GetCategory(entry.category);
        UIAnalyticHelper.SendLegacyUIEvent(category?.analyticsIdentifier ?? "ftue", entry.category, entry.id, location, "",
            category?.screens.Length ?? 0);
    }

    private void EnableCharacter(LorvaneFtueCfg entry)
    {
        var shown = entry.characterToShow switch
        {
            Character.ZIVO => zivoGO,
            Character.MOKU => mokuGO,
            Character.ZOVIV_3D => zovivGO,
            Character.ZOVIV_2D => zoviv2DGO,
            Character.MINI_MOKU_LEFT => miniMokuLeftGO,
            Character.MINI_MOKU_RIGHT => miniMokuRightGO,
            Character.NONE => null,
            _ => mokuIconGO,
        };
        foreach (var character in (GameObject?[])[zivoGO, mokuGO, zovivGO, zoviv2DGO, miniMokuLeftGO, miniMokuRightGO, mokuIconGO])
            character.OrNull()?.SetActive(character == shown);
        // The null test matters for NONE: if the left object is missing too, null would equal null
        // and the pointer would show.
        dialogV2PointerLeftGO.OrNull()?.SetActive(shown != null && shown == miniMokuLeftGO);
        dialogV2PointerRightGO.OrNull()?.SetActive(shown != null && shown == miniMokuRightGO);
        // Comes after the objects are switched on, because PlayZivoAnim searches active children
        // only.
        if (entry.characterToShow == Character.ZIVO)
            PlayZivoAnim(entry.characterAnimName);
        if (entry.characterToShow == Character.ZOVIV_3D)
            zovivGO.OrNull()?.GetComponent<PrefabInstance>()?.Instantiate();
    }

    /// <summary>
    /// Plays at once if the character is already there. Otherwise its prefab is instantiated and
    /// the animation starts in the callback.
    /// </summary>
    private void PlayZivoAnim(string animation)
    {
        if (!zivoGO.Exists())
            return;
        if (zivoGO.GetComponentInChildren<ZivoCharacterAnimator>(false) is { } ready)
            ready.PlayAnimation(animation);
        else
            zivoGO.GetComponent<PrefabInstance>()?.Instantiate(character =>
                character.OrNull()?.GetComponentInChildren<ZivoCharacterAnimator>(false)?.PlayAnimation(animation));
    }

    private void ShowSymbol(LorvaneFtueCfg entry)
    {
        speechBubblePointerGO.OrNull()?.SetActive(entry.needSpeechBubblePointer);
        // Goes through all five parts, so the symbol of the last entry goes off as the new one
        // comes on; with NONE all stay off.
        foreach (var (part, symbol) in ((GameObject?, SYMBOL)[])[(tapToContinueGO, SYMBOL.TAP_TO_CONTINUE), (moreDialogSymbolGO, SYMBOL.SMALL_ARROW),
            (fingerSymbolGO, SYMBOL.FINGER), (fingerLeftGO, SYMBOL.FINGER_LEFT), (fingerRightGO, SYMBOL.FINGER_RIGHT)])
            part.OrNull()?.SetActive(entry.needShowMoreDialogSymbol == symbol);
        if (entry.needShowMoreDialogSymbol == SYMBOL.FINGER && fingerSymbolGO.Exists())
            AnimatorHelper.PlayAnimation(fingerSymbolGO.GetComponent<Animator>(), "Tutorial_finger_start");
    }

    private void ShowPointers(LorvaneFtueCfg entry)
    {
        HidePointers();
        if (entry.needArrow)
        {
            // Arrows below the caller come first, inactive ones included. The global list is
            // consulted only if none there has the wanted context, so an arrow of the same name
            // elsewhere does not appear as well.
            ftueArrows.AddRange(caller.Exists() ? caller.GetComponentsInChildren<FtueArrowUIController>(true).Where(IsMeant) : []);
            if (ftueArrows.Count == 0)
                ftueArrows.AddRange(FtueArrowUIController.availableArrows.Where(IsMeant));
        }
        if (entry.needFinger)
            ftueFingers.AddRange(FtueFingerTapManager.allFtueFingerUIControllers.Where(finger => finger.locationContext == entry.fingerLocationContext));
        ftueArrows.ForEach(static arrow => arrow.ShowArrow(null));
        ftueFingers.ForEach(static finger => finger.ShowFinger());

        bool IsMeant(FtueArrowUIController arrow) => arrow.context == entry.arrowLocation;
    }

    private void HidePointers()
    {
        // An arrow or finger may have been destroyed since it was shown, hence the check on each.
        ftueArrows.ForEach(static arrow => arrow.OrNull()?.HideArrow());
        ftueFingers.ForEach(static finger => finger.OrNull()?.HideFinger());
        ftueArrows.Clear();
        ftueFingers.Clear();
    }

    private void SetAnimationNames(LorvaneFtueCfg entry)
    {
        // Reads which idle state is playing to choose a combined change: with "Moku_idle" on the
        // panel, ZIVO gets "MokuHide_ZivoShow", otherwise "Zivo_show". The small characters and
        // NONE have no panel animations and leave the earlier names in place.
        var (show, name, idle) = entry.characterToShow switch
        {
            Character.ZIVO => (IsIn("Moku_idle") ? "MokuHide_ZivoShow" : "Zivo_show", "Zivo", "Zivo_idle"),
            Character.MOKU => (IsIn("Zivo_idle") ? "ZivoHide_MokuShow" : "Moku_show", "Moku", "Moku_idle"),
            Character.ZOVIV_3D => ("Zoviv_3d_show", "Zoviv_3d", "Zoviv_3d_idle"),
            Character.ZOVIV_2D => ("Zoviv_show", "Zoviv", "Zoviv_idle"),
            Character.MINI_MOKU_LEFT or Character.MINI_MOKU_RIGHT or Character.NONE => ("", "", ""),
            _ => ("MokuIcon_show", "MokuIcon", "Moku_icon_idle"),
        };
        if (name != "")
        {
            (showCfg!.showAnimName, showCfg.idleAnimName) = (show, idle);
            (showCfg.hideAnimName, showCfg.exitAnimName) = ($"{name}_hide", $"{name}_exit");
        }
        var mini = entry.characterToShow switch
        {
            Character.MINI_MOKU_LEFT => miniMokuLeftAnim,
            Character.MINI_MOKU_RIGHT => miniMokuRightAnim,
            _ => null,
        };
        if (mini.Exists())
            UpdateMgr.Inst.StartSequence(GameObject, PlayMini());

        bool IsIn(string state) => AnimatorHelper.IsAnimationStatePlaying(PanelAnimator, state);

        IEnumerator PlayMini()
        {
            // PrepareEntry calls this before DrawContents switches the character on, so the
            // animation waits a moment.
            yield return MiniCharacterDelay;
            AnimatorHelper.PlayAnimation(mini, entry.characterAnimName);
        }
    }

    private void MoveTo(string place)
    {
        // A move that is still running is not interrupted, and an unknown place leaves the dialog
        // where it is.
        if (posMoveCo is not { IsDone: false } && locatorRootGO.Transform.Find(place) is { } target)
            posMoveCo = UpdateMgr.Inst.StartSequence(GameObject, Move(rootGO.Transform, target.LocalPosition));
    }

    private IEnumerator Move(Transform root, Vector3 target)
    {
        // Despite its name, moveSpeed is a time in milliseconds: 2000 makes the move last two
        // seconds, and a larger value makes it slower.
        var (start, duration) = (root.LocalPosition, moveSpeed / 1000);
        // Keeps the dialog's own depth; only x and y follow the locator.
        target.z = start.z;
        for (var elapsed = 0.01f; elapsed < duration && IsAlreadyIdle;)
        {
            elapsed += Clock.Delta;
            root.LocalPosition = Vector3.Lerp(start, target, elapsed / duration);
            yield return null;
        }
        // Reached also when the loop stops early because the dialog is no longer idle, so the
        // dialog ends exactly on the target.
        root.LocalPosition = target;
    }
}
