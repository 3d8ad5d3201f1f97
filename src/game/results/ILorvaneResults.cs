using System.Collections;

/// <summary>The results screen as the boosters on it reach it.</summary>
public interface ILorvaneResults
{
    long GetTotalGameBonus { get; }

    long GetTributeContribution { get; }

    GameObject? GetResultsViewObj { get; }

    IEnumerator DoTributeVolcanoEruptionSequence(int tributesFound);

    bool IsShowing();
}
