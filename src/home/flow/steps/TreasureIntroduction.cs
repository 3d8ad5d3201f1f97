using System.Collections;

namespace HomeScreenFlow.Steps;

/// <summary>The dog tells about his treasure, also to somebody who is only passing on his way to the next level.</summary>
public class TreasureIntroduction(IZuvIslandControllerService dog)
{
    public virtual bool ShouldDoStep() => ZuvsTreasure.Inst is { IsNewNearby: true };

    public virtual IEnumerator DoStep()
    {
        yield return dog.GetController()?.ShowFtue(null);
    }
}
