public sealed partial class CoroutineHandle
{
    // Shared by all runs, as it is held for a moment only.
    private static readonly Lock StopGate = new();

    /// <summary>Hears of steps that outlive the run that waits for them, as after a <see cref="Stop"/> where <see cref="StopIncludingAllWaitHandles"/> was meant.</summary>
    internal static Action<string>? LeftBehind { get; set; }

    private Exception? exception;
    private bool isAborting;
    private Action? stopHandlers;
    private Action<Exception?>? stopHandlersWithExceptionInfo;
    private Action<Exception>? catchExceptionHandler;

    /// <summary>Called once on the main thread, whatever ended the run; at once if it is over already.</summary>
    public event Action onStopped
    {
        add
        {
            if (!TryKeep(ref stopHandlers, value))
                CallSafely(value);
        }
        remove
        {
            lock (StopGate)
                stopHandlers -= value;
        }
    }

    /// <summary>As <see cref="onStopped"/>, with the exception that ended the run, if any; called before those.</summary>
    public event Action<Exception?> onStoppedWithExceptionInfo
    {
        add
        {
            if (!TryKeep(ref stopHandlersWithExceptionInfo, value))
                CallSafely(() => value(exception));
        }
        remove
        {
            lock (StopGate)
                stopHandlersWithExceptionInfo -= value;
        }
    }

    /// <summary>Has exceptions of the routine handed over instead of logged; there can be one such handler.</summary>
    public void Catch(Action<Exception> catchHandler)
    {
        Validation.CheckNotNull(catchHandler, nameof(catchHandler));
        if (catchExceptionHandler != null)
            throw new InvalidOperationException("There is an exception handler already registered for this coroutine handle.");
        catchExceptionHandler = catchHandler;
    }

    /// <summary>Stops this run only; what it waits for goes on.</summary>
    public void Stop()
    {
        lock (StopGate)
        {
            if (stopped)
                return;
            stopped = true;
        }
        if (isWaiting && ownSteps is { stopped: false } left && left == waitSequence && (!hasTarget || target.Exists()))
            LeftBehind?.Invoke($"{function} was stopped, but its {left.function} goes on");
        if (Take(ref stopHandlersWithExceptionInfo) is { } withExceptionInfo)
            updateMgr!.RunOnMainThread(() => CallSafely(() => withExceptionInfo(exception)));
        if (Take(ref stopHandlers) is { } plain)
            updateMgr!.RunOnMainThread(() => CallSafely(plain));
    }

    /// <summary>Stops what the run waits for, the deepest first, and then the run.</summary>
    public void StopIncludingAllWaitHandles() => Abort(null);

    /// <summary>As <see cref="StopIncludingAllWaitHandles"/>, with a reason for the stop handlers.</summary>
    public void Abort(Exception? e)
    {
        // Runs that wait for each other in a circle meet themselves here.
        if (stopped || isAborting)
            return;
        isAborting = true;
        if (isWaiting)
            waitSequence?.Abort(e);
        isAborting = false;
        exception = e;
        Stop();
    }

    private static T? Take<T>(ref T? handlers) where T : Delegate
    {
        lock (StopGate)
        {
            var taken = handlers;
            handlers = null;
            return taken;
        }
    }

    private bool TryKeep<T>(ref T? handlers, T added) where T : Delegate
    {
        lock (StopGate)
        {
            if (!stopped)
                handlers = (T)Delegate.Combine(handlers, added);
            return !stopped;
        }
    }

    private void HandleAdvanceSequenceException(Exception e)
    {
        try
        {
            if (catchExceptionHandler != null)
            {
                catchExceptionHandler(e);
                return;
            }
        }
        catch (Exception second)
        {
            e = second;
        }
        Log.Exception(e);
        exception = e;
    }

    private void CallSafely(Action handler)
    {
        try
        {
            handler();
        }
        catch (Exception e) when (exception is UpdateManagerShutdownException)
        {
            // The scheduler is among the last to go, and what the handler looks for went before it.
            Log.Info($"{function} ends with the game: {e.Message}");
        }
        catch (Exception e)
        {
            Log.Exception(e);
        }
    }
}
