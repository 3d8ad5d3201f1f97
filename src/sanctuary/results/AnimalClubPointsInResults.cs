/*
 * Shows the points that the animals add to the club's in the results after a game. The group is
 * hidden on Open and Reset, and AfterStars returns a sequence only if there are points and a club
 * event is running. That sequence offers the lesson, shows the number and then adds it to
 * clubPoints.
 */
using System.Collections;

/// <summary>Animals that are well earn their keeper's club a few points more with each game.</summary>
public class AnimalClubPointsInResults : ResultsPart
{
    private const float SecondsToShow = 1.2f, SecondsBeforeLesson = 0.5f;

    public ClubPointsInResults? clubPoints;
    public GameObject? animalClubPointsUiRoot;
    public Label? PointsLabel;

    public override void Open() => Reset();

    public override IEnumerator? AfterStars() => Results.animalSanctuaryClubPoints > 0 && ClubPerksCfgManager.Inst.CurrentEvent != null ? Show() : null;

    public override void Reset() => animalClubPointsUiRoot!.SetActive(false);

    private IEnumerator Show()
    {
        var lesson = new AnimalSanctuaryClubPointFtueHandler(Services.Of<IAnimalSanctuaryFTUEService>(), Services.Of<IAnimalSanctuaryManager>());
        // Asked before TryHandle, so it tells how things stood before the lesson was offered in
        // this showing.
        var isKnown = lesson.IsFinished();
        lesson.SetDelay(SecondsBeforeLesson);
        lesson.TryHandle(null, null);
        PointsLabel!.Text = $"+{Results.animalSanctuaryClubPoints}";
        animalClubPointsUiRoot!.SetActive(true);
        // Players who know the lesson get 1.2 seconds to read the number before it is added. For
        // others the sequence doesn't wait here.
        if (isKnown)
            yield return SecondsToShow;
        clubPoints!.Add(Results.animalSanctuaryClubPoints);
    }
}
