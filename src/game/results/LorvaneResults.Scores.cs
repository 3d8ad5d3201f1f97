/// <summary>In some events stars give points, which fly to the event's counter one after another.</summary>
public partial class LorvaneResults
{
    private const float FirstScoreDelay = 0.3f;
    private const float ScoreDelay = 0.2f;

    private void SpawnScoreObjects(int number, GameObject? parentGO, GameObject template, List<GameObject> spawnedObjects, Action completed)
    {
        if (number <= 0)
        {
            completed();
            return;
        }
        var sample = template.GetComponent<HideNSeekResultsUIAnim>()!;
        sample.PlaySFX();
        for (var index = 1; index <= number; index++)
        {
            var isLast = index == number;
            try
            {
                var score = Instantiate(sample, parentGO!.Transform);
                score.SetPosition(index);
                if (WasClubRaceLevel() && HudBottomController.Inst.OrNull()?.ClubRaceCounter is { } counter)
                    score.SetTarget(counter);
                score.GameObject.SetActive(true);
                spawnedObjects.Add(score.GameObject);
                score.AnimateToHUD(spawnedObjects.Count * ScoreDelay + FirstScoreDelay, () => Land(score, isLast), ShowScoring);
            }
            catch (Exception exception)
            {
                completed();
                HOKU.Error("Exception caught in SpawnHideNSeekMiniMokus", HOKU.Topic.RESULTS, exception);
                return;
            }
        }

        void Land(HideNSeekResultsUIAnim score, bool isLast)
        {
            score.GameObject.SetActive(false);
            if (isLast)
                completed();
            if (HideNSeekMode)
                Services.Of<IInGameSeasonalEventScoreController>().ScoreMiniMokuFromGoldStar();
        }
    }

    private void ShowScoring()
    {
        if (HideNSeekMode)
            Services.Of<IInGameSeasonalEventScoreController>().ShowScoringPFX();
    }

    private static void HideAnySpawnedScoreObj(List<GameObject> scores)
    {
        foreach (var score in scores)
            if (score.Exists())
                Destroy(score);
        scores.Clear();
    }

    private void HideInGameSeasonalEventScoreIfShowing()
    {
        if (HideNSeekMode)
            Services.Of<IInGameSeasonalEventScoreController>().Hide();
    }
}
