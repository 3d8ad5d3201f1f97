using System.Collections;

namespace HomeScreenFlow.Steps;

/// <summary>Has nothing to do.</summary>
public class BoomerangFtue
{
    public IEnumerator DoFtue()
    {
        yield break;
    }
}
