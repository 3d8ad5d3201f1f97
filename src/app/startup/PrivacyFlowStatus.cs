public sealed class PrivacyFlowStatus : IPrivacyFlowStatus, IDisposable
{
    private bool isPastPrivacyFlow;

    public event Action? OnPastPrivacyFlow;

    public event Action? OnResetPrivacyFlow;

    public bool IsPastPrivacyFlow
    {
        get => isPastPrivacyFlow;
        set
        {
            if (isPastPrivacyFlow == value)
                return;
            isPastPrivacyFlow = value;
            (value ? OnPastPrivacyFlow : OnResetPrivacyFlow)?.Invoke();
        }
    }

    public void Dispose() => IsPastPrivacyFlow = false;
}
