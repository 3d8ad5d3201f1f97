/*
 * Plays a category on the shared dialog, one CategoryRun for each entry. ShowCategory asks the
 * controller for the due entry and starts a run, which waits until no other category awaits a tap,
 * loads the dialog, shows the entry and then polls until it is answered, cancelled or cut short. A
 * tap hides the dialog or starts the next run, which the earlier one waits for. HideCategory
 * cancels through a static name that runs compare with their own, so it also works before the
 * dialog has loaded.
 */
using System.Collections;
using static LorvaneFtueCfgDB;

/// <summary>Whole tutorials, one entry after another.</summary>
public partial class LorvaneFtueView
{
    private static string? cancelShowingCategory;

    /// <param name="onCutShort">Hears that somebody has closed the dialog before the player had answered it. The run ends then.</param>
    public static CoroutineHandle? ShowCategory(string category, bool startFromFirstScreen, bool automaticallyAdvanceToFollowingScreens,
        string analyticsLocation, ILorvaneFtueController? lorvaneFtueCtrl = null, Action? onCutShort = null)
    {
        // A cancellation left from an earlier HideCategory would otherwise end the new run at
        // once.
        if (cancelShowingCategory == category)
            cancelShowingCategory = null;
        var controller = lorvaneFtueCtrl ?? Services.Of<ILorvaneFtueController>();
        // Only a half-seen category starts over; a finished one stays finished.
        if (startFromFirstScreen && controller.IsCategoryStarted(category) && !controller.IsCategoryFinished(category))
            controller.ResetFTUE(category);
        if (controller.CheckShow(category) is not { } entry)
            return CoroutineHandle.COMPLETEDCOROUTINE;
        entry.PlaySfxFromTag();
        var run = new CategoryRun(category, automaticallyAdvanceToFollowingScreens, analyticsLocation, controller, onCutShort);
        return UpdateMgr.Inst.StartSequence(run.Show(entry));
    }

    /// <summary>Also a run that has not come to show anything yet.</summary>
    public static CoroutineHandle? HideCategory(string category, bool autoFinish, ILorvaneFtueController? lorvaneFtueCtrl = null)
    {
        // Set before the checks below, because a run that is still loading or waiting has nothing
        // on the dialog yet and can learn of the cancellation only from here.
        cancelShowingCategory = category;
        var controller = Services.Of<ILorvaneFtueController>();
        if (Inst is not { } view || !view.Exists() || !IsShowing() && !view.IsGoingIdle
            || view.cfg is not { } entry || entry.category != category)
            return null;
        // A MANUAL entry is left for its feature to finish. An AUTO entry counts as seen only if
        // it is still the one due.
        if (autoFinish && entry.finishMethod == FINISH_METHOD.AUTO && controller.CheckShow(category) == entry)
            view.ftueController?.Finish(entry);
        BatteryOptimizer.WakeUp();
        return view.WaitHide();
    }

    private sealed class CategoryRun(string category, bool advances, string location, ILorvaneFtueController controller, Action? onCutShort)
    {
        private bool isDone;
        /// <summary>
        /// Until the run has registered for taps, a missing listener means that the dialog is still
        /// loading, not that it was cut short.
        /// </summary>
        private bool isHeard;
        private CoroutineHandle? followUp;

        /// <summary>Whoever still waits for a tap on the dialog. Taken from him, he would wait for ever.</summary>
        private bool IsSomebodyElseTalking =>
            Inst.OrNull()?.clickHandler?.Target is CategoryRun { isDone: false } other && !other.IsAbout(category);

        private bool IsCancelled => cancelShowingCategory == category;

        /// <summary>The dialog has forgotten whom to tell of a tap.</summary>
        private bool IsCutShort => isHeard && Inst.OrNull()?.clickHandler?.Target != this;

        public IEnumerator Show(LorvaneFtueCfg entry)
        {
            if (IsSomebodyElseTalking)
            {
                while (IsSomebodyElseTalking)
                    yield return null;
                // Progress may have changed during the wait, so the entry chosen earlier is looked
                // up again.
                if (controller.CheckShow(category) is not { } next)
                    yield break;
                entry = next;
            }
            LoadAndCall(view => Begin(view, entry), true, true);
            while (!isDone && !IsCancelled && !IsCutShort)
                yield return null;
            // Neither a tap nor a cancellation ended the loop, so the dialog dropped this
            // listener.
            if (!isDone && !IsCancelled)
                onCutShort?.Invoke();
            isDone = true;
            // Each run waits for its successor, so the handle of the first one lasts until the
            // whole chain has ended.
            if (followUp != null)
                yield return followUp;
        }

        private bool IsAbout(string name) => category == name;

        private void Begin(LorvaneFtueView? view, LorvaneFtueCfg? entry)
        {
            if (view == null || IsCancelled)
            {
                isDone = true;
                if (view?.showCfg is { } cfg)
                {
                    cfg.withAnimation = false;
                    view.Hide();
                }
                return;
            }
            // The dialog already shows this entry to another listener. That listener gets its tap
            // first, so it is not left waiting, and the controller is then asked what is due now.
            if (view.cfg == entry && view.clickHandler != null)
            {
                CompleteClick(view, entry!);
                entry = controller.CheckShow(category);
            }
            if (entry == null)
                isDone = true;
            else
            {
                // Pass the method itself. IsCutShort recognises the run by the delegate's target,
                // which a capturing lambda would change.
                view.ShowWithCfg(entry, OnClicked, view.GameObject, location);
                isHeard = true;
            }
        }

        private static void CompleteClick(LorvaneFtueView view, LorvaneFtueCfg entry)
        {
            var method = entry.finishMethod;
            // ProcessClick finishes the entry and drops the listener only for AUTO. The entry is a
            // shared configuration object, so its own method is put back even if the listener
            // throws.
            entry.finishMethod = FINISH_METHOD.AUTO;
            try
            {
                view.ProcessClick();
            }
            finally
            {
                entry.finishMethod = method;
            }
        }

        private void OnClicked(LorvaneFtueCfg entry, object? extraData)
        {
            isDone = true;
            if (entry.finishMethod != FINISH_METHOD.AUTO)
                return;
            if (controller.IsCategoryFinished(category) || controller.CheckShow(category) == null || IsCancelled)
                followUp = Inst.OrNull()?.WaitHide();
            else if (advances)
                followUp = ShowCategory(category, false, true, location, controller, onCutShort);
        }
    }
}
