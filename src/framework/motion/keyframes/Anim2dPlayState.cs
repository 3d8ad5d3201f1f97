/// <summary>One named movement of a player: which layer it plays, how, and which events it raises.</summary>
[Serializable]
public class Anim2dPlayState
{
    public string name = "";

    /// <summary>The layer that all animated objects of the player play.</summary>
    public int trackNumber;
    public float blendTime = 0.25f;

    /// <summary>Seconds into the layer at which it starts.</summary>
    public float skipTime;
    public bool looped;

    /// <summary>Below 0 the layer is played from its end.</summary>
    public float speed = 1;
    public bool eventOnEnter;
    public bool eventOnStart;
    public float[]? eventsAtTimes;
    public bool eventOnEnd;
    public bool eventOnExit;

    [NotStored]
    public TimeEvent[] sortedTimeEvents = [];

    public readonly record struct TimeEvent(string eventName, float time);
}
