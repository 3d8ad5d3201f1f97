/// <summary>
/// Gives the bar's game the shared countdown controller under its own service type.
/// </summary>
public interface IMokuBarGameHudController : ISpecialGamesHudBaseController;

public interface IMokuBarGameHudView : ICountdownHudView;

public sealed class MokuBarGameHudController(ILorvaneApp lorvaneApp) : CountdownHudController(lorvaneApp), IMokuBarGameHudController;
