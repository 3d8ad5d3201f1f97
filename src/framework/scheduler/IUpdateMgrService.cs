using System.Collections;

/// <summary>
/// Runs resumable routines, a step a frame. What a routine yields says how it waits: nothing waits for the next frame; a float waits so many
/// seconds; a routine is run and waited for; a <see cref="CoroutineHandle"/> is waited for; an engine <see cref="Wait"/> too; any
/// other value, whole numbers and doubles among them, does not wait at all.
/// <para>The first step runs inside the call that starts it, unless told otherwise, and a routine that ends there comes back stopped.</para>
/// </summary>
public interface IUpdateMgrService
{
    /// <summary>Runs a routine that is bound to no object: it outlives scenes, and its owner has to stop it.</summary>
    CoroutineHandle StartCoroutine(IEnumerator function, CoroutineOptions options = CoroutineOptions.Default);

    /// <inheritdoc cref="StartCoroutine"/>
    CoroutineHandle StartSequence(IEnumerator function, SequenceType type = SequenceType.Normal, bool syncStart = true);

    /// <summary>Runs a routine that ends with its object and pauses, waits included, while that is inactive.</summary>
    CoroutineHandle StartSequence(GameObject? target, IEnumerator function, SequenceType type = SequenceType.Normal, bool syncStart = true,
        bool runWhileInactive = false);

    /// <summary>Stops the run that the variable holds, with all it waits for, and puts the new one there.</summary>
    void StartSequence(ref CoroutineHandle? coroutineHandle, IEnumerator function, SequenceType type = SequenceType.Normal, bool syncStart = true);

    /// <summary>Stops the run that the variable holds, with all it waits for, and puts the new one there.</summary>
    void StartSequence(ref CoroutineHandle? coroutineHandle, GameObject? target, IEnumerator function, SequenceType type = SequenceType.Normal,
        bool syncStart = true, bool runWhileInactive = false);

    /// <summary>From the main thread it starts at once, from any other within the main thread's next frame.</summary>
    void StartSequenceFromThread(IEnumerator function, SequenceType type = SequenceType.Normal);

    /// <summary>On the main thread the action runs inside the call, from any other within the main thread's next frame.</summary>
    void RunOnMainThread(Action action);

    /// <summary>Counts scaled time. Without a delay the action runs inside the call.</summary>
    CoroutineHandle DelayedCall(float delayInSeconds, Action action);

    /// <summary>Lets a stopped run go on where it stopped; null if it had come to its end.</summary>
    CoroutineHandle? ResumeSequence(CoroutineHandle? handle, bool alsoResumeAnythingTheSequenceWasWaitingFor = true);

    /// <summary>Calls back once an engine wait is over.</summary>
    void ProcessYieldInstruction(Wait instruction, Action onCompleted);

    /// <summary>Raised once, when the scheduler is torn down.</summary>
    event Action? onDestroy;

    /// <summary>The worker pool on which routines go on after <see cref="SwitchToBackgroundThread"/>.</summary>
    string ThreadPoolId { get; }
}
