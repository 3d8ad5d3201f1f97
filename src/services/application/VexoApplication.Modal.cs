using Halcyra.Utils.Events;
using Vexo.Api;
using Vexo.Utils.Events;

public enum VexoApplicationState
{
    Active = 0,
    Modal = 1,
}

/// <summary>Modal while any dialog holds it so; touches on the game rest meanwhile.</summary>
public partial class VexoApplication
{
    private const string StateChangeEvent = "ApplicationStateChange";

    private int modalRefCount;
    private Action<VexoApplicationState>? stateChange;

    /// <summary>Who comes late hears at once how things are.</summary>
    public event Action<VexoApplicationState> StateChange
    {
        add
        {
            stateChange += value;
            value(ApplicationState);
        }
        remove => stateChange -= value;
    }

    /// <summary>Setting it counts: each hold needs a release of its own.</summary>
    public VexoApplicationState ApplicationState
    {
        get => IsModal ? VexoApplicationState.Modal : VexoApplicationState.Active;
        set
        {
            var before = ApplicationState;
            modalRefCount = Math.Max(0, modalRefCount + (value == VexoApplicationState.Modal ? 1 : -1));
            if (ApplicationState == before)
                return;
            EventHelpers.FireEvent(stateChange, ApplicationState);
            Locator.Inst.GetService<IEventService>()?.Publish(StateChangeEvent, new ValueChangedEventArgs<VexoApplicationState>(ApplicationState));
        }
    }

    public static VexoApplication? Inst => Instance;

    public bool IsModal => modalRefCount > 0;

    public bool IsModalOrSpinner => IsModal || IsSpinner;
}
