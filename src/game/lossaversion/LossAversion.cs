using static LorvaneActiveGameInfo;
using static LossAversionView;

/// <summary>Asks before a running game is given up, in the words of what the player would lose.</summary>
public static class LossAversion
{
    private const string Title = "forfeit_title";

    /// <summary>Nobody loses what he hasn't paid.</summary>
    private static string Question => PaidEntry.Inst.WasFree ? "forfeit_question_free" : "forfeit_question";

    /// <summary>False if this kind of game loses nothing that needs a question. The answer is true to play on.</summary>
    public static bool TryAsk(Action<bool> answer)
    {
        if (Lorvane.Inst is not { } game || !game.Exists())
            return false;
        return game.ActiveGameType == LorvaneGameType.FriendChallenge
            ? TryWarnOfMissedBonus(answer)
            : TryAskForKindOfGame(game, answer) || TryAskForStreak(game, answer) || TryAskForSeason(game, answer);
    }

    /// <summary>As <see cref="TryAsk"/>, but every game has a question.</summary>
    public static void Ask(Action<bool> answer)
    {
        if (TryAsk(answer))
            return;
        if (Lorvane.Inst.OrNull()?.ActiveGameType == LorvaneGameType.FriendChallenge)
            FriendChallengeLossAversionView.Load(new LossAversionCfg { desc = Translate(Question) }, answer);
        else
            GenericLossAversionView.Load(Standard(Question), answer);
    }

    private static bool TryWarnOfMissedBonus(Action<bool> answer)
    {
        var challenge = Services.Of<IFriendChallengeGameScoreService>();
        if (!challenge.ShouldShowGameEndMissOutOnBonusDialog())
            return false;
        challenge.ShowGameEndWarningMessage(answer);
        return true;
    }

    private static bool TryAskForKindOfGame(Lorvane game, Action<bool> answer)
    {
        switch (game.ActiveGameType)
        {
            case LorvaneGameType.BetupV2 or LorvaneGameType.BetupV2_AnimalSanctuary:
                var config = new LossAversionCfg { desc = Translate("betupv2_loss_aversion") };
                var betUp = Services.Of<IBetUpService>().GetBetUpV2();
                if (betUp?.GetTheme(betUp.GetCurEventFromCalendar()) == BetupTheme.AnimalSanctuary)
                    BetupV2AnimalSanctuaryLossAversionView.Load(config, answer);
                else
                    BetupV2LossAversionView.Load(config, answer);
                return true;
            case LorvaneGameType.ClubCompetition:
                Services.Of<IClubCompetitionGameScoreService>().ShowGameEndWarningMessage(answer);
                return true;
        }
        if (ClubPerksEventsCfg.Inst.tributeLossAversionEnabled && ClubPerkTributeManager.Inst.tributeSessionActive)
        {
            TributeLossAversionView.Load(new LossAversionCfg { desc = Translate("loss_aversion_tribute_msg") }, answer);
            return true;
        }
        if (game.ActiveGameType != LorvaneGameType.Vidoruvurev)
            return false;
        VidoruvurevLossAversionView.Load(Standard(Question), answer, Translate("vidoruvurev_loss_aversion_footnote"));
        return true;
    }

    private static bool TryAskForStreak(Lorvane game, Action<bool> answer)
    {
        var level = game.GetCurrentLSD();
        if (level != null && Services.Of<IDozodUVezProgressionController>().IsEligibleToShowLossAversion(level))
        {
            DozoduvezLossAversionView.Load(Standard("waw_are_you_sure"), answer, DozodUVezEventSyncService.Inst.GetCurrentStreakCount.ToString());
            return true;
        }
        if (!Services.Of<IPowerStreakProgressionController>().IsEligibleToShowLossAversion(level))
            return false;
        PowerStreakLossAversionView.Load(Standard("powerStreak_are_you_sure"), answer, PowerStreakEventSyncService.Inst.GetCurrentStreakCount.ToString());
        return true;
    }

    private static bool TryAskForSeason(Lorvane game, Action<bool> answer)
    {
        if (game.ActiveGameType != LorvaneGameType.ClubSeasonalEvent)
            return false;
        if (game.isClubSeasonalEventDoublerActive)
        {
            ClubSeasonalEventLossAversionTicketView.Load(new LossAversionCfg(), answer);
            return true;
        }
        if (Services.Of<IClubSeasonalEventManager>().TryGetCurrentSeason() is not { IsGenericLossAversionEnabled: true } season)
            return false;
        var multiplier = season.PointsMultiplierFromWin;
        ClubSeasonalEventLossAversionView.Load(
            new LossAversionCfg { desc = Text.Inst.TranslateIfContains("cse_lossAversion", [multiplier.ToString()]) }, answer, multiplier);
        return true;
    }

    private static LossAversionCfg Standard(string question) => new() { title = Translate(Title), desc = Translate(question) };

    private static string Translate(string key) => Text.Inst.TranslateIfContains(key);
}
