using System.Collections;

/// <summary>A turn of a relay that was won brings time for the next round: the minutes count up, fly to those of the relay, and are added there.</summary>
public class RelayResults : ResultsPart
{
    private const float SecondsBeforeCounting = 1, SecondsToCount = 1.3f, SecondsToGleam = 3, SecondsToFly = 1.25f;

    public GameObject? Won;
    public Label? WonTime;
    public CanvasGroup? WonLook;
    public GameObject? Gleam;
    public GameObject? Flying;
    public GameObject? Total;
    public Label? TotalTime;
    public Animator? TotalAnimator;

    private bool isTotalShown;
    private CoroutineHandle? showing;

    private bool IsRelay => Results.gameType == LorvaneActiveGameInfo.LorvaneGameType.FriendChallenge;

    /// <summary>It takes as long as all the stars, so it begins before them.</summary>
    public override void Open()
    {
        var relay = Locator.Inst.GetRequiredService<IFriendChallengeGameScoreService>();
        if (!IsRelay || !relay.HasBonusTimeForWins())
            return;
        Won!.SetActive(true);
        WonLook!.Alpha = Results.wonLastGame ? 1 : 0.5f;
        if (!Results.wonLastGame)
            WonTime!.Text = TimeUtils.GetTimeString_V2_Localized(TimeSpan.Zero);
        else if (relay.BonusTimeForWins() is { } bonus && relay.TotalBonusTime() is { } total)
        {
            Write(WonTime!, TimeSpan.Zero);
            ShowTotal(total);
            showing = UpdateMgr.Inst.StartSequence(GameObject, DoShow(bonus, total));
        }
    }

    public override void Hide()
    {
        if (IsRelay)
            Locator.Inst.GetRequiredService<IFriendChallengeHUDScoreController>().Hide();
        if (isTotalShown)
            TotalAnimator!.Play("Hide");
        isTotalShown = false;
    }

    public override void Reset()
    {
        showing?.StopIncludingAllWaitHandles();
        foreach (var part in (ReadOnlySpan<GameObject?>)[Won, Gleam, Flying, Total])
            part!.SetActive(false);
    }

    private static void Write(Label label, TimeSpan time) => label.Text = "+ " + TimeUtils.GetTimeString_V2_Localized(time);

    private static IEnumerator DoCount(Label label, TimeSpan from, TimeSpan to)
    {
        for (var time = 0f; time < SecondsToCount; time += Clock.RealDelta)
        {
            Write(label, TimeSpan.FromMinutes((int)(from + (to - from) * (time / SecondsToCount)).TotalMinutes));
            yield return null;
        }
        Write(label, to);
    }

    private void ShowTotal(TimeSpan total)
    {
        Total!.SetActive(true);
        Write(TotalTime!, total);
        TotalAnimator!.Play("Show");
        isTotalShown = true;
    }

    private IEnumerator DoShow(TimeSpan bonus, TimeSpan total)
    {
        yield return SecondsBeforeCounting;
        yield return DoCount(WonTime!, TimeSpan.Zero, bonus);
        Gleam!.SetActive(true);
        yield return SecondsToGleam;
        Flying!.SetActive(true);
        var (flying, from, to) = (Flying.Transform, WonTime!.Transform.Position, TotalTime!.Transform.Position);
        for (var time = 0f; time < SecondsToFly; time += Clock.RealDelta)
        {
            flying.Position = from + (to - from) * (time / SecondsToFly);
            yield return null;
        }
        Flying.SetActive(false);
        yield return DoCount(TotalTime!, total, total + bonus);
    }
}
