using System.Collections;

/// <summary>Moku in the club's volcano. His mood tells how near it is to erupting.</summary>
public class VolcanoUI : Component
{
    private const string SeenKey = "HasSeenIgnitedBefore", Finished = "FinishTributeAnimation";

    /// <summary>From this height of the lava on he isn't amused.</summary>
    private const float Hot = 0.5f;

    private const float Patience = 4;

    public Animator? anim;

    /// <summary>Only the fallen asleep and the waking fit into a small place.</summary>
    public bool IsSmallStatus => anim!.StateOn() is var state && (state.Is("snoozing") || state.Is("wake"));

    private static IOwnPrefsService Preferences => Services.Of<IOwnPrefsService>();

    public static bool HasSeenIgnitedBefore(string eventId) => Preferences.GetInt(SeenKey + eventId, 0) == 1;

    public static void SetHasSeenIgnitedBefore(string eventId, bool val) => Preferences.SetInt(SeenKey + eventId, val ? 1 : 0);

    public void SetState(ClubPerksModel? perks, bool needWakeAnimation)
    {
        GameObject.SetActive(true);
        anim!.Play(MoodOf(perks, needWakeAnimation));
    }

    public void Hide() => GameObject.SetActive(false);

    /// <summary>He enjoys what he is given, then thinks of his lava again.</summary>
    public CoroutineHandle? PlayTributeAnimation(ClubPerksModel perks, int tributeNum)
    {
        if (tributeNum > 0)
            return UpdateMgr.Inst.StartSequence(GameObject, DoEnjoy(perks, tributeNum));
        SetState(perks, true);
        return null;
    }

    private static string MoodOf(ClubPerksModel? perks, bool needWakeAnimation)
    {
        if (perks is not { IsVolcanoIgnited: true } || ClubPerksCfgManager.Inst.CurrentEvent is not { } current
            || !Services.Of<ISolitaireFeatureAvailability>().AreClubPointsAvailable())
            return "snoozing";
        if (perks.IsVolcanoErupted())
            return "angry";
        if (perks.VolcanoProgressInPercentage < Hot)
            return "content";
        if (!needWakeAnimation || HasSeenIgnitedBefore(current.eventId))
            return "grumpy";
        SetHasSeenIgnitedBefore(current.eventId, true);
        return "wake";
    }

    private IEnumerator DoEnjoy(ClubPerksModel perks, int tributeNum)
    {
        if (tributeNum == 1)
            anim!.SetTrigger("winOne");
        else
            anim!.Play("winGame");
        for (var waited = 0f; waited < Patience && !anim.StateOn().Is(Finished); waited += Clock.Delta)
            yield return null;
        SetState(perks, true);
    }
}
