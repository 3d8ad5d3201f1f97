/*
 * Exposes labels, icons, animators and buttons of the results screen, with two sums and the
 * eruption sequence, so that boosters can change what is shown without knowing the concrete view.
 */
using System.Collections;

/// <summary>The results screen as the boosters on it reach it.</summary>
public interface ILorvaneResults
{
    long GetTotalGameBonus { get; }

    long GetTributeContribution { get; }

    /// <summary>
    /// Like the other nullable members, it has to be checked before use, as the view may have no
    /// such element.
    /// </summary>
    GameObject? GetTributeDoublerGrpObj { get; }

    GameObject? GetTributeDoublerObj { get; }

    Animator? GetPerkTributeDoublerAnimator { get; }

    Animator? GetClubPointsStrikeOutAnimator { get; }

    GameObject? GetClubPointBoosterIcon { get; }

    GameObject? GetTributeDoublerIcon { get; }

    GameObject? GetClubPointVideoAwardIcon { get; }

    Label? GetClubPointsText { get; }

    Label? GetTributeDoublerText { get; }

    GameObject? GetPerkContributionObj { get; }

    Label? GetPerkContributionText { get; }

    GameObject? GetClubBoosterParticleBurstObj { get; }

    GameObject? GetResultsViewObj { get; }

    GameObject? GetClubPointsSlashObj { get; }

    GameObject? GetClubPointsSlashInsideObj { get; }

    BetterButton? GetRetryBtn { get; }

    BetterButton? GetNextBtn { get; }

    BetterButton? GetExitBtn { get; }

    BetterButton? GetFindTributeBtn { get; }

    /// <summary>
    /// Hands back a sequence, which the caller has to run.
    /// </summary>
    IEnumerator DoTributeVolcanoEruptionSequence(int tributesFound);

    bool IsShowing();
}
