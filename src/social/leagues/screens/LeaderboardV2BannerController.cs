using System.Collections;
using System.Globalization;

/// <summary>Above the list: the league, the time left, and the booster that doubles red stars.</summary>
public class LeaderboardV2BannerController : Component
{
    private const string NoTime = "--:--";

    public Label? leagueText;
    public Label? rsbTimerText_tmp;
    public Label? eventTimerText_tmp;
    public Label? redstarCountText;
    public BetterButton? rsbBtn;
    public BetterButton? infoBtn;
    public GameObject? rsbCounterObj;

    [OptionalReference]
    public Transform? leagueBadgeRoot;
    public string rsbBuyBtnText = "rsb_dialog_title";
    public string rsbTutorialBtnText = "rsb_dialog_tutorial_title";
    public string rsbFreeRsbBtnText = "rsb_use_booster";

    public void Refresh()
    {
        infoBtn!.GameObject.SetActive(LeaderboardV2Manager.IsAnEventRunning() || !string.IsNullOrEmpty(LeaderboardV2SyncData.Inst.prevEventGroupId.Data));
        SetRsbButton();
        SetRedStarCount();
        UpdateMgr.Inst.StartSequence(GameObject, CountEventDown());
        UpdateMgr.Inst.StartSequence(GameObject, UpdateRsbButton());
        if (leagueBadgeRoot.Exists())
            LeaderboardV2LeagueBadgeData.Show(LeaderboardV2SyncData.Inst.CurLeagueId, leagueBadgeRoot, leagueText);
        else if (LeaderboardV2EventDB.Inst?.GetLeagueInfoById(LeaderboardV2SyncData.Inst.CurLeagueId) is { } info)
            leagueText!.Text = LeaderboardV2LeagueBadgeData.NameOf(info);
    }

    public void SetRedStarCount()
    {
        var owned = StoreInventory.Inst.GetRsbCount();
        rsbCounterObj!.SetActive(owned > 0);
        redstarCountText!.Text = owned.ToString(CultureInfo.InvariantCulture);
    }

    /// <summary>Wired to the button.</summary>
    public void OnRsbButtonClicked()
    {
        if (LeaderboardV2Manager.IsAnEventRunning())
            Lorvane.Inst.OrNull()?.StartBuyRedStarBooster();
    }

    /// <inheritdoc cref="OnRsbButtonClicked"/>
    public void OnLeagueInfoButtonClicked() => LeaderboardV2LeagueInfoUIController.LoadAndCall(static screen => screen?.Show(), false, true);

    protected override void OnFirstStep() => Refresh();

    private void SetRsbButton() => rsbBtn!.Interactable = LeaderboardV2Manager.Inst.ShouldShowRedStarBlock();

    private IEnumerator CountEventDown()
    {
        // One week follows the other.
        while (true)
        {
            if (LeaderboardV2Manager.GetCurrentEvent() is { } running)
                eventTimerText_tmp!.Text = TimeUtils.GetTimeString(running.End - CurrentTime.Now());
            yield return 0.1f;
        }
    }

    private IEnumerator UpdateRsbButton()
    {
        if (RedStarBoosterConfig.Inst is not { rsbEnabled: true })
            yield break;
        while (CurrentTime.IsSynched() && LeaderboardV2Manager.Inst.TryGetOrCreateCurrentEventPlayerData() is { } player)
        {
            SetRsbButton();
            SetRedStarCount();
            var left = player.GetRedStarBoosterTimeRemaining();
            rsbTimerText_tmp!.Text = left > TimeSpan.Zero ? TimeUtils.GetTimeString(left) : Text.Inst.TranslateIfContains(CallToAction);
            yield return 0.5f;
        }
        rsbTimerText_tmp!.Text = NoTime;
        SetRsbButton();
    }

    private string CallToAction => !PlayerData.GetPlayerData().redStarBoosterTutorial ? rsbTutorialBtnText
        : StoreInventory.Inst.GetRsbCount() < 1 ? rsbBuyBtnText : rsbFreeRsbBtnText;
}
