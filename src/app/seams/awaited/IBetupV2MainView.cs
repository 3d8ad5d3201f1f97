/// <summary>
/// Adds nothing to IFullScreenView except a type of its own.
/// </summary>
public interface IBetupV2MainView : IFullScreenView;
