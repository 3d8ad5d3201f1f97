using System.Collections;
using static LorvaneFtueCfgDB;

/// <summary>The guide explains perks and volcano where they are: the first time with perks that he fills himself.</summary>
public partial class ClubPerkIslandUIController
{
    private const string FirstLesson = "EARN_INTRO", LessonWithoutPerks = "NO_EVENT", LessonPlace = "perk_main";
    private const float SecondsToFill = 1, SecondsToLookAround = 1.5f, Patience = 10;

    /// <summary>One of those whose time has come, in this order.</summary>
    private static readonly string[] Lessons =
        ["BRIDGE_EARN_INTRO", "BRIDGE_EARN_INTRO_PERK_FULL", "VOLCANO_ERUPTION", "VOLCANO_INTRO", "VOLCANO_COOL", "TRIBUTE_INTRO"];

    private FakePerkFtueData? ftueFakeData;
    private CoroutineHandle? lesson;
    private CoroutineHandle? perkAnimCo;
    private CoroutineHandle? volcanoAnimCo;

    private static LorvaneFtueController Guide => Locator.Inst.GetRequiredService<LorvaneFtueController>();

    private static IClubFtueManager ClubGuide => Services.Of<IClubFtueManager>();

    private bool IsFirstLesson => ClubPerksCfgManager.Inst.CurrentEvent != null && Guide.CheckShow(FirstLesson) != null;

    /// <summary>One thing at each visit, and only to who knows the village. Answers whether the list belongs to the guide for now.</summary>
    private bool TryTeach()
    {
        if (IsPerkReorderActive || ftueFakeData == null && (lesson != null || !ClubGuide.CanTriggerConditionalFtue()))
            return false;
        if (IsFirstLesson && LorvaneFtueCfgDB.Inst?.fakeFtuePerkData is { } data)
        {
            ftueFakeData ??= data.DeepCopy();
            Begin(Guide.CheckShow(FirstLesson)!);
            return true;
        }
        ftueFakeData = null;
        var names = ClubPerksCfgManager.Inst.CurrentEvent == null ? [LessonWithoutPerks] : curPerks == null ? [] : Lessons;
        if (names.Select(Guide.CheckShow).FirstOrDefault(static entry => entry != null) is { } next)
            Begin(next);
        return false;
    }

    private void Begin(LorvaneFtueCfg entry) => lesson ??= UpdateMgr.Inst.StartSequence(GameObject, DoTeach(entry));

    private IEnumerator DoTeach(LorvaneFtueCfg entry)
    {
        while (!IsAlreadyIdle || IsPerkReorderActive)
            yield return null;
        Say(entry);
    }

    private void Say(LorvaneFtueCfg entry) => LorvaneFtueView.LoadAndCall(view =>
    {
        if (IsAlreadyIdle)
            view.OrNull()?.ShowWithCfg(entry, OnLessonClicked, GameObject, LessonPlace);
    }, false, true);

    private void OnLessonClicked(LorvaneFtueCfg entry, object? touched)
    {
        if (Guide.CheckShow(entry.category) is { } next)
        {
            if (entry.finishMethod == FINISH_METHOD.MANUAL)
                Guide.Finish(entry);
            Say(next);
            if (!Guide.IsCfgFinished(next))
                Demonstrate(next);
            return;
        }
        Guide.HideView();
        if (entry.category == FirstLesson)
            UpdateMgr.Inst.StartSequence(GameObject, DoShowActualPerkSituation());
        else if (entry.clickException.Length > 0 && Equals(touched, entry.clickException))
            OnTributeButtonClicked();
        else if (curPerks?.IsVolcanoErupted() == true)
            UpdatePerkInfo();
    }

    /// <summary>What he speaks of happens meanwhile, and the entry is done when it has happened.</summary>
    private void Demonstrate(LorvaneFtueCfg entry)
    {
        if (ftueFakeData?.ftueFakePerks is not { } perks)
            return;
        if (entry.HasTag("animatePerk") && perkAnimCo is not { IsDone: false })
        {
            var perk = perks.perksInfo![0];
            var from = perk.progress;
            perkAnimCo = Glide(part => perk.progress = from + (perk.max - from) * part, entry);
        }
        else if (entry.HasTag("animateVolcano") && volcanoAnimCo is not { IsDone: false })
            volcanoAnimCo = GlideVolcano(perks, perks.VolcanoProgressInPercentage, 1, entry);
        else if (entry.HasTag("animateVolcanoDown"))
        {
            volcanoAnimCo?.Stop();
            volcanoAnimCo = GlideVolcano(perks, 1, 0.5f, entry);
        }
    }

    private CoroutineHandle GlideVolcano(ClubPerksModel perks, float from, float to, LorvaneFtueCfg entry) =>
        Glide(part => perks.volcanoMeter = (from + (to - from) * part) * perks.volcanoSetting.volcanoMax, entry);

    private CoroutineHandle Glide(Action<float> change, LorvaneFtueCfg entry) => UpdateMgr.Inst.StartSequence(GameObject, DoGlide(change, entry));

    private IEnumerator DoGlide(Action<float> change, LorvaneFtueCfg entry)
    {
        for (var time = 0f; time < SecondsToFill; time += Clock.Delta)
        {
            change(time / SecondsToFill);
            ShowPerks(ftueFakeData?.ftueFakePerks);
            yield return null;
        }
        change(1);
        ShowPerks(ftueFakeData?.ftueFakePerks);
        Guide.Finish(entry);
    }

    /// <summary>Behind clouds the club's own perks take the place of his.</summary>
    private IEnumerator DoShowActualPerkSituation()
    {
        yield return TransitionManager.TransitionIn(TransType.CLOUDS, 0);
        UpdatePerkInfo();
        yield return TransitionManager.TransitionOut(0);
    }

    /// <summary>Until the guide has pointed at it, the player stays.</summary>
    private void PointAtNextPerk()
    {
        if (!ClubGuide.CanTriggerConditionalFtue() || !ClubGuide.CanTriggerClubPerksFtue() || curPerks?.IsVolcanoErupted() == true)
            return;
        var exit = exitButtonGO!.GetComponent<BetterButton>()!;
        exit.Interactable = false;
        UpdateMgr.Inst.StartSequence(GameObject, DoPointAtNextPerk()).onStopped += () => exit.Interactable = true;
    }

    /// <summary>He has had a look at the list by then.</summary>
    private IEnumerator DoPointAtNextPerk()
    {
        for (var waited = 0f; waited < Patience && !perkListItems.Exists(static row => row.GameObject.ActiveSelf); waited += Clock.RealDelta)
            yield return null;
        yield return SecondsToLookAround;
        var rows = perkListItems.FindAll(static row => row.GameObject.ActiveInHierarchy);
        if (rows.Count > 1 && !IsPerkReorderActive && !LorvaneFtueView.IsShowing())
            ClubGuide.TryTriggerClubPerksFtue(rows[rows.Count == 2 ? 0 : 1].highlightRectGo!.Transform);
    }
}
