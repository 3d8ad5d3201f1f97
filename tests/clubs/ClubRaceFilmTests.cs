/*
 * Checks that the film dialog holds a film of fitting length for each outcome, and that a tap
 * closes the view, though not as soon as it appears.
 */
using Tests.Ui;
using static ClubRaceCutscenePlayer.ClubRaceCutsceneInteractionResultType;

namespace Tests.Clubs;

/// <summary>The films of what a game did to the club's boat.</summary>
public sealed class ClubRaceFilmTests : IDisposable
{
    private readonly DialogStage stage = new("regatta/film");

    public void Dispose() => stage.Dispose();

    /// <summary>A missing one would leave the player before a sea on which nothing happens.</summary>
    [Fact]
    public void EveryOutcomeHasItsFilm()
    {
        var films = stage.Dialog.GetComponentInChildren<ClubRaceCutscenePlayer>(true)!.cutSceneMappings;
        string[] hazards = ["hazard_storm", "hazard_jellyfish", "hazard_whirlpool", "hazard_rocks"];
        // Four hazards with three outcomes make 12 films. The other outcomes need one each, under
        // an empty hazard id, and are read from the enum, so a new value there calls for a film at
        // once.
        var needed = hazards.SelectMany(hazard => new[] { Miss, Hit, Block }.Select(outcome => (hazard, outcome)))
            .Concat(Enum.GetValues<ClubRaceCutscenePlayer.ClubRaceCutsceneInteractionResultType>().Except([Miss, Hit, Block]).Select(static outcome => ("", outcome)));
        stage.Dialog.Transform.Find("panel")!.GameObject.SetActive(true);
        // A film that is not found counts as 0 long and so falls outside the range of 3 to 7.
        foreach (var (hazard, outcome) in needed)
            Assert.InRange(Array.Find(films, one => (one.hazardID, one.cutsceneInteraction) == (hazard, outcome))?.director.Duration ?? 0, 3, 7);
    }

    [Fact]
    public void ATapEndsItAfterTwoSeconds()
    {
        var view = stage.Dialog.GetComponent<ClubRaceCutsceneView>()!;
        var isShown = false;
        view.Show(() => isShown = true, new ClubRaceActivity { activityType = ClubRaceActivityType.BOAT_MOVEMENT, travelPoints = 9.9f });
        for (var frame = 0; frame < 200 && !isShown; frame++)
            stage.Step(1);
        // The points are cut, not rounded.
        Assert.Equal("+9 miles", stage.TextOf("panel/stage/points/number"));
        // This tap comes right after the view is shown and must not close it; the same tap works
        // after a further 60 steps.
        stage.Tap("panel/stage", 60);
        Assert.False(view.IsGoingExit || view.IsAlreadyExit);
        stage.Step(60);
        stage.Tap("panel/stage", 10);
        Assert.True(view.IsGoingExit || view.IsAlreadyExit);
    }
}
