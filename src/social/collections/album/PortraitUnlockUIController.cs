/*
 * Works through a list of won portraits in a single dialog, with the head of the list on show.
 * Initialize takes the list and opens the dialog, or unloads it if there is nothing to tell. Each
 * press of the OK button marks the head as shown, removes it and draws the next one through
 * ShowFirst; at the last one it closes instead. Closing marks all that is left and clears the flag
 * for new portraits.
 */
using System.Collections;
using System.Globalization;

/// <summary>Announces the portraits that were won since the album was last open, one after the other.</summary>
[CanUnloadPrefabInstance]
public class PortraitUnlockUIController : UIBaseModalDialogController
{
    private const float ButtonRest = 0.5f;

    public BetterButton? okBtn;
    public BetterButton? closeBtn;
    public Label? btnTxt;
    public Label? titleTxt;
    public GameObject? counterGO;
    public Label? counterTxt;
    public PortraitItem? userPortraitGO;

    private List<CollectionGoalSyncData> readyGoalsSyncData = [];

    public static PortraitUnlockUIController? Inst => Sole<PortraitUnlockUIController>.Inst;

    public static void LoadAndCall(Action<PortraitUnlockUIController?>? action, bool callOnFailure, bool activityIndicator) =>
        Sole<PortraitUnlockUIController>.Use(action, callOnFailure, activityIndicator);

    public void Initialize(List<CollectionGoalSyncData> readyGoals)
    {
        // The list is kept and not copied, and OnClickOkButton removes entries from it, so the
        // caller shouldn't go on using it.
        readyGoalsSyncData = readyGoals;
        if (readyGoals.Count == 0)
        {
            FlagInventory.Inst.SetBool(PortraitCollectionData.KEY_NEW_PORTRAIT, false, true);
            PrefabInstance.UnloadInstance(this);
            return;
        }
        Show();
        ShowFirst();
    }

    /// <summary>Wired to the button.</summary>
    public void OnClickOkButton()
    {
        UpdateMgr.Inst.StartSequence(GameObject, RestButton());
        // The last goal stays in the list, because OnClickCloseButton marks what it finds there.
        // With three goals, two presses move on and the third closes.
        if (readyGoalsSyncData.Count <= 1)
        {
            OnClickCloseButton();
            return;
        }
        // Marked before it is removed, as index 0 means the next goal afterwards.
        readyGoalsSyncData[0].MarkAsShownInPopUp();
        readyGoalsSyncData.RemoveAt(0);
        ShowFirst();
    }

    /// <summary>Wired to the button. What wasn't seen yet is announced with it.</summary>
    public void OnClickCloseButton()
    {
        closeBtn!.Interactable = false;
        Hide();
        foreach (var goal in readyGoalsSyncData)
            goal.MarkAsShownInPopUp();
        FlagInventory.Inst.SetBool(PortraitCollectionData.KEY_NEW_PORTRAIT, false, true);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Sole<PortraitUnlockUIController>.Claim(this);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Sole<PortraitUnlockUIController>.Leave(this);
    }

    private void ShowFirst()
    {
        // Needs at least one goal in the list; both callers make sure of that.
        var (goal, isLast) = (readyGoalsSyncData[0], readyGoalsSyncData.Count == 1);
        btnTxt!.Text = Text.Inst.TranslateIfContains(isLast ? "ok" : "next");
        // The counter includes the portrait on show: three goals give 3, then 2, and at the last
        // one it is hidden.
        counterGO!.SetActive(!isLast);
        counterTxt!.Text = readyGoalsSyncData.Count.ToString(CultureInfo.InvariantCulture);
        titleTxt!.Text = goal.GetGoalBaseData()?.TitleText ?? "";
        userPortraitGO!.Initialize(goal.Id!, true, true);
        userPortraitGO.anim!.Play("portraitUnlock_unlock");
        Jukebox.InstNoCreate?.PlaySFX("SFX_magicExplosion");
    }

    private IEnumerator RestButton()
    {
        // The button is dead for a moment, so that a hasty double press doesn't skip a portrait
        // unseen.
        okBtn!.Interactable = false;
        yield return ButtonRest;
        okBtn.Interactable = true;
    }
}
