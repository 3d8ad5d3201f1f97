namespace Brontal.Quorrel;

/// <summary>Would play the touches of a test.</summary>
public class QuorrelRunnerInputModule : Component
{
    public virtual void Process()
    {
    }
}

/// <summary>Would note the player's touches.</summary>
public class QuorrelRecorderInputModule : Component
{
    public string m_HorizontalAxis = "Horizontal";
    public string m_VerticalAxis = "Vertical";
    public string m_SubmitButton = "Submit";
    public string m_CancelButton = "Cancel";
    public float m_InputActionsPerSecond = 10;

    /// <summary>In seconds.</summary>
    public float m_RepeatDelay = 0.5f;
    public bool m_ForceModuleActive;

    public virtual void Process()
    {
    }
}
