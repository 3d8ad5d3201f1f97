/*
 * Steers a club race game through its stages: Confirm has the server count it, Arrive holds the
 * start until an encounter is over, and AfterResults names the state that follows. The kind of
 * game is read from the game mode each time it is needed, so nothing is stored here. Confirm and
 * Arrive are sequences that wait by yielding until a callback changes a local flag.
 */
using System.Collections;
using static GameStateMachine;
using static LorvaneActiveGameInfo;

/// <summary>A game for the club's ship leads to its film if it has changed something, else back to the race.</summary>
public sealed class ClubRaceGame : GameKind
{
    private const float SecondsBetweenLooks = 0.2f;

    public override bool ShowsProgress => SubType == LorvaneGameSubType.None;

    public override bool IsCounted => true;

    public override string Scenery => Services.Of<IClubRace_CfgDB_Wrapper>().GetDecoSceneName();

    private static IClubRaceSolitaireGameUIManager Race => Services.Of<IClubRaceSolitaireGameUIManager>();

    private static LorvaneGameSubType SubType => Services.Of<IGameModeManager>().GetGameSubTypeFromGameMode();

    public override IEnumerator Confirm(Action<bool> answer) => PostPlayCountClubRace(answer);

    /// <summary>Another ship may have to be met first.</summary>
    public override IEnumerator Arrive()
    {
        // Encounters belong to travel and shield games only; for other kinds the manager is not
        // even asked.
        if (SubType is not (LorvaneGameSubType.ClubRace_Travel or LorvaneGameSubType.ClubRace_Shields) || !Race.ShouldShowEncounterOneTime())
            yield break;
        var isOver = false;
        ClubRaceEncounterView.LoadAndCall(view =>
        {
            // The load also calls back on failure, with null. Without this branch the loop below
            // would wait for ever.
            if (view is null)
                isOver = true;
            else
                view.ShowWithCallback(() => isOver = true);
        }, true, true);
        while (!isOver)
            yield return null;
    }

    /// <summary>
    /// A travel game that brought 40 points leads to the cutscene. A qualifying game, a total of 0
    /// or a missing participant leads to the main race screen.
    /// </summary>
    public override Exit? AfterResults(Ending ending) => SubType == LorvaneGameSubType.None ? null
        : new Exit(SubType != LorvaneGameSubType.ClubRace_Qualify && Race.GetParticipant() is { LastGameTotal: > 0 }
            ? State.ClubRaceCutscene
            : State.ClubRaceMain);

    /// <summary>Asks once more when an answer was lost: the server counts the game once.</summary>
    public static IEnumerator PostPlayCountClubRace(Action<bool> callback)
    {
        // Both attempts share these five seconds: if the first is refused after 3, the second has
        // 2 left.
        const float maxWait = 5;
        var (result, waiting) = (false, true);
        Ask(isConfirmed =>
        {
            if (isConfirmed)
                Hear(true);
            else
                Ask(Hear);
        });

        var start = Clock.RealTime;
        while (waiting && Clock.RealTime - start < maxWait)
            yield return SecondsBetweenLooks;
        if (waiting)
            HOKU.Error("LorvanePreGame PostPlayCountClubRace timed out waiting for server reponse", HOKU.Topic.CLUB_RACE, $"{Clock.RealTime - start}");
        // On a timeout the result is still false. An answer that comes later only changes the
        // locals, so the callback is not called twice.
        callback(result);

        void Hear(bool isConfirmed) => (result, waiting) = (isConfirmed, false);

        static void Ask(Action<bool> answer)
        {
            if (Race.InQualificationState())
                Race.PostQualification(answer);
            else
                Race.PostPlayUsed(answer);
        }
    }
}
