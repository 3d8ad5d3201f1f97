/// <summary>How far a round is: a sign for each of its tasks.</summary>
public class CoOpChallengeProgressBarView : Component
{
    public Image[] indicators = [];
    public Sprite? active;
    public Sprite? inactive;
    public Sprite? complete;
    public Sprite? failed;

    /// <param name="tasks">None for no signs.</param>
    /// <param name="isChallengeDone">What is left of the round won't be run any more.</param>
    public void SetProgress(List<IFriendChallengeTaskModel>? tasks, bool isChallengeDone)
    {
        var next = tasks?.FindIndex(static task => !task.IsComplete());
        for (var i = 0; i < indicators.Length; i++)
        {
            indicators[i].GameObject.SetActive(i < tasks?.Count);
            if (i < tasks?.Count)
                indicators[i].Sprite = tasks[i].IsComplete() ? complete : i != next ? inactive : isChallengeDone ? failed : active;
        }
    }
}
