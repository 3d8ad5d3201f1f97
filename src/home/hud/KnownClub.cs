/// <summary>The player's own club, as far as club events have told of it.</summary>
public sealed class KnownClub : IDisposable
{
    private readonly Action? onChanged;

    public KnownClub(Action? onChanged = null)
    {
        this.onChanged = onChanged;
        ClubsOperationManager.Inst.onSuccessfullyUpdatedPlayerClub += Learn;
    }

    /// <summary>False while only the server can tell whether there is a club.</summary>
    public bool IsKnown { get; private set; }

    public ClubModel? Club { get; private set; }

    public void Forget() => IsKnown = false;

    public void Learn(ClubModel? club)
    {
        (IsKnown, Club) = (true, club);
        onChanged?.Invoke();
    }

    public void Dispose() => ClubsOperationManager.Inst.onSuccessfullyUpdatedPlayerClub -= Learn;
}
