using System.Collections;
using static LorvaneFtueCfgDB;

/// <inheritdoc cref="IClubFtueManager"/>
public partial class ClubFtueManager(ILorvaneFtueController _ftueCtrl, IUpdateMgrService _updateMgr, IFlagInventory _flagInventory, IPlayerData _playerData,
    IRewardClaimCenter _rewardClaim, IClubAnalytics _clubAnalytics, IClubsCfgWrapper _clubsCfg, IFtueDataMgr _ftueDataMgr) : IClubFtueManager
{
    private const string CLUB_MAIN_WELCOME_FTUE = "CLUB_MAIN_WELCOME_FTUE";
    private const string CLUB_HOUSE_MAX_QUEST = "CLUB_HOUSE_MAX_QUEST";
    private const string CLUB_PERKS_MAIN = "CLUB_PERKS_MAIN";
    private const string CLUB_MAIN_INACTIVE_PLAYER_GIFT = "CLUB_MAIN_INACTIVE_PLAYER_GIFT";
    private const string CLUB_MAIN_INTRO_PANEL_FTUE_SHOWN_KEY = "CLUB_MAIN_INTRO_PANEL_FTUE_SHOWN";
    private const string CLUB_FTUE_GIFT_FLAG = "CLUB_FTUE_GIFT_FLAG";

    private static readonly Dictionary<ClubConditionalFtueV3Type, string> Conditional = new()
    {
        [ClubConditionalFtueV3Type.CLUB_LEAGUE_NEW_EVENT] = "CLUB_MAIN_LEAGUE_NEW_EVENT_FTUE",
        [ClubConditionalFtueV3Type.CLUB_CC_CR_QUALIFICATION] = "CLUB_MAIN_CC_CR_QUALIFICATION",
        [ClubConditionalFtueV3Type.CLUB_VOLCANO_NEAR_FULL] = "CLUB_MAIN_VOLCANO_NEAR_FULL",
        [ClubConditionalFtueV3Type.CLUB_TRIBUTE_COLLECT_REMINDER] = "CLUB_MAIN_TRIBUTE_COLLECT_REMINDER",
        [ClubConditionalFtueV3Type.CLUB_QUEST_MAX_REMINDER] = "CLUB_MAIN_QUEST_MAX_REMINDER",
        [ClubConditionalFtueV3Type.CLUB_CHAT_REMINDER] = "CLUB_CHAT_REMINDER",
        [ClubConditionalFtueV3Type.CLUB_SHOP_MAIN] = "CLUB_MAIN_SHOP_FTUE",
    };

    /// <summary>Seconds in which the league's news has to come.</summary>
    private const float Patience = 10;

    /// <summary>Who speaks next, from the moment in which he is sent for.</summary>
    private CoroutineHandle? speaker;

    private string TributeBeforeGame => IsOriginal ? "TRIBUTE_INTRO_PREGAME" : "CLUB_REFRESH_TRIBUTE_INTRO_PREGAME";

    private string TributeInResults => IsOriginal ? "TRIBUTE_INTRO_RESULT" : "CLUB_REFRESH_TRIBUTE_INTRO_RESULT";

    private bool IsSomebodySpeaking => LorvaneFtueView.IsShowing() || speaker is { IsDone: false };

    private bool WasIntroduced => _flagInventory.GetBool(CLUB_MAIN_INTRO_PANEL_FTUE_SHOWN_KEY, false);

    public bool CanTriggerConditionalFtue() => !LorvaneFtueView.IsShowing() && !IsDue(CLUB_MAIN_WELCOME_FTUE) && WasIntroduced;

    public bool CanShowClubDips() => IsOriginal ? !LorvaneFtueView.IsShowing() : CanTriggerConditionalFtue();

    public bool CanTriggerClubPerksFtue() => IsDue(CLUB_PERKS_MAIN);

    public bool CanTriggerClubMaxedQuestFtue() => IsDue(CLUB_HOUSE_MAX_QUEST);

    public bool CanShowTributesResultFtue() => IsDue(TributeInResults);

    public bool TryTriggerConditionalFtueOfType(ClubConditionalFtueV3Type type)
    {
        if (IsSomebodySpeaking || !Conditional.TryGetValue(type, out var category) || !IsDue(category))
            return false;
        speaker = LorvaneFtueView.ShowCategory(category, false, false, "");
        return true;
    }

    public void TellOfLeague(Action<ClubLeaguesPromotionView> begin) => _updateMgr.StartSequence(DoTellOfLeague(begin));

    public void TryTriggerClubHouseMaxedQuestFtue(GameObject maxedClubQuestHeaderColumn) => Point(CLUB_HOUSE_MAX_QUEST, [maxedClubQuestHeaderColumn.Name]);

    public void TryTriggerClubPerksFtue(Transform currPerkListItemTransform) => Point(CLUB_PERKS_MAIN, [currPerkListItemTransform.GameObject.Name]);

    public bool TryTriggerPregameTributeIntroFtue() => Show(TributeBeforeGame, HideView) != null;

    public bool TryTriggerTributeResultFtue() => Show(TributeInResults, () =>
    {
        HideView();
        if (LorvaneResults.Inst is not { } results || !results.Exists() || !results.IsShowing())
            return;
        results.ShowNextTributeButton(true);
        results.ShowResultsButtons();
    }) != null;

    private IEnumerator DoTellOfLeague(Action<ClubLeaguesPromotionView> begin)
    {
        while (IsSomebodySpeaking)
            yield return null;
        if (!ClubMainScreenController.IsShowing)
            yield break;
        yield return speaker = _updateMgr.StartSequence(Sole<ClubLeaguesPromotionView>.DoUse(begin, Patience));
        if (ClubMainScreenController.IsShowing)
            TryTriggerConditionalFtueOfType(ClubConditionalFtueV3Type.CLUB_LEAGUE_NEW_EVENT);
    }

    private bool IsDue(string category) => _ftueCtrl.CheckShow(category) != null;

    private void HideView() => _ftueCtrl.HideView();

    /// <summary>The next bubble of a talk, if there is one. Its tap leads on.</summary>
    private LorvaneFtueCfg? Show(string category, Action onTap)
    {
        var entry = _ftueCtrl.CheckShow(category);
        if (entry != null)
            LorvaneFtueView.LoadAndCall(view => view.OrNull()?.ShowWithCfg(entry, (_, _) => onTap(), null, ""), false, true);
        return entry;
    }

    /// <summary>Lights objects that only the caller knows, and only this time.</summary>
    private void Point(string category, string[] names)
    {
        if (_ftueCtrl.CheckShow(category) is not { } entry)
            return;
        entry.highlightObjs = names;
        Show(category, () =>
        {
            HideView();
            entry.highlightObjs = [];
        });
    }
}
