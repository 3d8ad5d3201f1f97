using System.Collections;

/// <summary>What is shown may change while somebody looks: an event ends, a new week begins, a friend answers.</summary>
public static class Following
{
    /// <summary>Seconds between two looks at what takes longer to find out, and on the map, where nobody waits for it.</summary>
    public const float AtLeisure = 5;

    private const float BetweenLooks = 0.5f;
    private const float BetweenQuestions = 5;

    /// <summary>
    /// Tells each time the value has become another one, for as long as the object lives; it sleeps with the object. A screen takes
    /// <see cref="Jorn.V1_1.UIBaseController.FollowWhileShown{T}"/>, which ends with its showing.
    /// </summary>
    public static CoroutineHandle Follow<T>(this Component looker, Func<T> read, Action changed, float betweenLooks = BetweenLooks)
    {
        return UpdateMgr.Inst.StartSequence(looker.GameObject, Look(), SequenceType.RealTime);

        IEnumerator Look()
        {
            var known = read();
            while (true)
            {
                yield return betweenLooks;
                if (EqualityComparer<T>.Default.Equals(known, read()))
                    continue;
                // What the answer changes itself is no news.
                changed();
                known = read();
            }
        }
    }

    /// <summary>To be followed by who shows what others change: they are asked for once a minute.</summary>
    public static long Minute() => CurrentTime.Now().Ticks / TimeSpan.TicksPerMinute;

    /// <summary>For what the backend couldn't tell: asks once more in some seconds, for the line may come back while somebody looks.</summary>
    public static CoroutineHandle AskAgain(this Component looker, Action ask)
    {
        return UpdateMgr.Inst.StartSequence(looker.GameObject, Wait(), SequenceType.RealTime);

        IEnumerator Wait()
        {
            yield return BetweenQuestions;
            ask();
        }
    }
}
