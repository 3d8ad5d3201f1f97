public interface IApplicationModality
{
    void TurnModalOn(string source);

    void TurnModalOff(string source);
}

/// <summary>The game root's modal state as a service; the source names who wants it.</summary>
public sealed class ApplicationModality : IApplicationModality
{
    public void TurnModalOn(string source) => Lorvane.SetVexoApplicationStateModal(source);

    public void TurnModalOff(string source) => Lorvane.SetVexoApplicationStateActive(source);
}
