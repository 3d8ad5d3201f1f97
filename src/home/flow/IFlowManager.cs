using System.Collections;

namespace HomeScreenFlow;

/// <summary>What happens in turn when the player comes home: offers, messages, introductions.</summary>
public interface IFlowManager
{
    /// <summary>One run, to be yielded within the caller's own sequence.</summary>
    IEnumerator DoFlow(FlowConfig config);
}
