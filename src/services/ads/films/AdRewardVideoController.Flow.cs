using System.Collections;
using System.Globalization;
using Ads;
using Place = AdVideo.GamePlacement;

public sealed partial class AdRewardVideoController
{
    /// <summary>From the tap to the last film; then the place is told how many were seen.</summary>
    private void Play(Film film, Action<int> end)
    {
        // A second tap on the way to a film would take the first one's reward away.
        if (running is { IsDone: false })
            return;
        Report("request", film.Name);
        running = UpdateMgr.Inst.StartSequence(DoPlay(film));
        running.onStoppedWithExceptionInfo += exception =>
        {
            running = null;
            // Whatever went wrong, the place goes on. Only where the game itself ends, nobody is left to be told.
            if (exception is UpdateManagerShutdownException)
                return;
            if (exception != null)
                AwardManager.SetAdRecoveryFlag(false);
            end(film.Watched);
        };
    }

    private IEnumerator DoPlay(Film film)
    {
        for (var wantsMore = true; wantsMore;)
        {
            if (!IsUserAllowedAndIsAdAvailableFor(film.Place, film.ObeysCap))
            {
                if (film.Watched > 0)
                    break;
                if (film.Asked != null)
                    Report("unavailable", film.Name, reason: $"{film.Asked} ad not available");
                yield return DoTellUnavailable(film.Place);
                break;
            }
            if (film.RecoveryAmount > 0)
                AwardManager.StoreAdDetailsIncaseOfRecovery(film.RecoveryAmount * (film.Watched + 1), film.RecoveryType, film.Name);
            bool? isSeen = null;
            yield return DoPlayVideo(film.Name, cleanAd => isSeen = cleanAd);
            while (isSeen == null)
                yield return null;
            if (isSeen != true)
                break;
            film.Watched++;
            AdCapping.ApplyAdConsumptionToCaps(AdType.RewardVideo, film.Name);
            film.Seen?.Invoke();
            wantsMore = false;
            if (film.CanLoop && Config is { adLoopOn: true } && CanShowAdCTAFor(film.Place, film.ObeysCap))
                yield return Dialogs.Confirm("watch_thankyou", string.Format(CultureInfo.CurrentCulture, Text.Inst.TranslateIfContains("watch_adloopmessage"),
                    film.RecoveryAmount), "watch_text", "ok", isYes => wantsMore = isYes, true, isMessageTranslated: true);
        }
    }

    private bool IsUserAllowedAndIsAdAvailableFor(Place gamePlacement, bool useCapLimitCheck)
    {
        var answer = AdsEligibility.EligibleFor(gamePlacement, useCapLimitCheck);
        if (answer.IsEligible)
            return true;
        var name = AdVideo.NameOf(gamePlacement);
        Report("unavailable", name, reason: answer.ReasonDetail);
        BrontalAdsSkipShowRewardedOpportunity(name, answer.AdSkipGameReason, answer.ReasonDetail);
        return false;
    }

    private IEnumerator DoTellUnavailable(Place place)
    {
        var isRead = false;
        ShowAdUnavailable(!AdVideo.Inst.IsUserUnderAdLimit() || !AdVideo.Inst.IsUserUnderAdLimitFor(place), () => isRead = true);
        while (!isRead)
            yield return null;
    }

    /// <summary>What a place wants of its films.</summary>
    private sealed class Film(Place place)
    {
        public Place Place => place;

        public string Name { get; } = AdVideo.NameOf(place);

        /// <summary>Who asked for it; named once more in the reports if there is none.</summary>
        public string? Asked { get; init; }

        /// <summary>The day's limits hold.</summary>
        public bool ObeysCap { get; init; } = true;

        /// <summary>Another one may follow, if the live configuration says so.</summary>
        public bool CanLoop { get; init; }

        /// <summary>What each film pays if the program ends before it does; 0 where nothing is noted.</summary>
        public int RecoveryAmount { get; init; }

        public AdAwardType RecoveryType { get; init; }

        /// <summary>After each film that was seen to its end.</summary>
        public Action? Seen { get; init; }

        /// <summary>To the end.</summary>
        public int Watched { get; set; }
    }
}
