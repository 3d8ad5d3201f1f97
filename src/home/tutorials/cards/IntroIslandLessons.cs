using System.Collections;

namespace LorvaneGame.FTUE;

/// <summary>A level of the first islands whose lesson is a dialog of its own, or none: it only leads on.</summary>
public abstract class IntroIslandLesson(IUpdateMgrService updateMgr, LorvaneFtueType? successor) : TableLesson(updateMgr, successor)
{
    protected override IEnumerator Teach(LessonTable table) => AdvanceWhenWon(table);
}

public sealed class TutorialSequenceIsland0aLv3(IUpdateMgrService updateMgr) : IntroIslandLesson(updateMgr, null);

public sealed class TutorialSequenceIsland0bLv1CompletionStar(IUpdateMgrService updateMgr)
    : IntroIslandLesson(updateMgr, LorvaneFtueType.Island0bLevel3TimeStar);

public sealed class TutorialSequenceIsland0bLv3TimeStar(IUpdateMgrService updateMgr)
    : IntroIslandLesson(updateMgr, LorvaneFtueType.Island0bLevel5StreakStar);

public sealed class TutorialSequenceIsland0bLv5StreakStar(IUpdateMgrService updateMgr) : IntroIslandLesson(updateMgr, LorvaneFtueType.Island0bLevel7Wild)
{
    protected override IEnumerator Teach(LessonTable table)
    {
        table.Allow(cards: true, stock: true);
        return base.Teach(table);
    }
}

public sealed class TutorialSequenceIsland0bLv7Wild(IUpdateMgrService updateMgr)
    : IntroIslandLesson(updateMgr, LorvaneFtueType.OnboardingMainTrackLevel1);
