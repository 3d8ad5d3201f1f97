/*
 * Fills the encounter dialog with a risky offer and a safe one, and settles the one the player
 * picks. The view calls Setup on each show, which fetches the encounter and makes a new report id.
 * A click then runs Choose, which stores the bonus in the game mode, reports it and turns the view
 * to its outcome. The encounter field links the two steps, so a click without an encounter does
 * nothing.
 */
using System.Globalization;
using static ClubRaceEncounter;
using static LorvaneActiveGameInfo;

public interface IClubRaceEncounterController
{
    void Setup();

    void OnClickChoice1();

    void OnClickChoice2();
}

/// <summary>Somebody met before a game: a small gain for certain, or a larger one by luck. What was chosen goes with the game.</summary>
public sealed class ClubRaceEncounterController(IClubRaceEncounterView view, IClubRaceSolitaireGameUIManager race, IGameModeManager gameMode, ITextWrapper text,
    IClubRaceAnalytics analytics) : IClubRaceEncounterController
{
    private ClubRaceEncounter? encounter;

    /// <summary>Ties together what is reported of one meeting.</summary>
    private string analytic_id = "";

    private string EventId => race.GetClubRace()?.eventId ?? "";

    public void Setup()
    {
        encounter = race.GetEncounter();
        if (encounter == null)
        {
            // Hiding also runs the view's hide callback, so whoever waits for the meeting to end
            // can go on.
            view.HideByCode();
            return;
        }
        view.SetStatement(Translate(encounter.encounterTextKey));
        view.SetChoice1(Translate(encounter.riskyChoiceTextKey));
        view.SetChoice1BonusAmount(encounter.riskyLowestBonus, encounter.riskyHighestBonus);
        view.SetChoice2(Translate(encounter.safeChoiceTextKey));
        view.SetChoice2BonusAmount(encounter.safeOutcomeBonus);
        analytic_id = Guid.NewGuid().ToString();
        analytics.EncounterTriggered(EventId, analytic_id, $"{encounter.encounterSetId}_{encounter.encounterId}", encounter.safeChoiceTextKey,
            encounter.riskyChoiceTextKey);
    }

    public void OnClickChoice1() => Choose(EncounterType.Risky);

    public void OnClickChoice2() => Choose(EncounterType.Safe);

    private void Choose(EncounterType type)
    {
        if (encounter == null)
            return;
        // The risky result comes with the encounter; no luck is drawn here, and the lowest and
        // highest bonus only serve for display.
        var (choice, outcome, bonus) = type == EncounterType.Safe
            ? (encounter.safeChoiceTextKey, encounter.safeOutcomeTextKey, encounter.safeOutcomeBonus)
            : (encounter.riskyChoiceTextKey, encounter.riskyOutcomeTextKey, encounter.riskyOutcomeBonus);
        // The fraction is cut off: 0.25 gives 25 and the regular outcome, 1 gives 100 and the
        // best, 0.004 gives 0 and the worst. The safe choice passes through the same cases.
        var percent = (int)(bonus * 100);
        // The invariant culture keeps the decimal point in any device language, so 0.25 is stored
        // as "0.25".
        gameMode.SetAdditionalInfo2(bonus.ToString(CultureInfo.InvariantCulture));
        analytics.EncounterOutcome(EventId, analytic_id, choice, bonus, outcome);
        switch (percent)
        {
            case 0:
                view.SetWorstOutcome();
                break;
            case >= 100:
                view.SetBestOutcome();
                break;
            default:
                view.SetRegularOutcome();
                break;
        }
        view.SetOutcomeStatement(Translate(outcome));
        view.SetOutcomeEffect(Translate(percent == 0 ? "cr_encounter_no_bonus" : gameMode.GetGameSubTypeFromGameMode() switch
        {
            LorvaneGameSubType.ClubRace_Travel => "cr_encounter_travel_bonus_points",
            LorvaneGameSubType.ClubRace_Shields => "cr_encounter_defense_bonus_points",
            _ => "",
        }, $"{percent}%"));
    }

    private string Translate(string key, params string[] values) => text.TranslateIfContains(key, values);
}
