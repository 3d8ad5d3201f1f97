using System.Collections;

namespace HomeScreenFlow.Steps;

/// <summary>Has nothing to do.</summary>
public class FeatureFtues : FtueBase
{
    public bool ShouldDoStep() => false;

    public IEnumerator DoStep()
    {
        yield return null;
    }
}
