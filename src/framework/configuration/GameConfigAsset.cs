/// <summary>Tunable values of one game of the catalogue.</summary>
public abstract class GameConfigAsset : GenericConfigAsset
{
    public string? gameId;

    /// <summary>Those of the active game, unless another is named. A game without any gets a record of its own.</summary>
    public static T Get<T>(string? gameId = null) where T : GameConfigAsset
    {
        var games = Locator.Inst.GetService<IGameService>()
            ?? throw new InvalidOperationException($"can't get config for {gameId}because IGameService does not exist is null");
        var wanted = string.IsNullOrEmpty(gameId) ? games.ActiveGame?.GameId ?? SceneManager.ActiveScene.Name : gameId;
        var found = Locator.Inst.GetRequiredService<IConfigAssetService>().Get<T>(asset => asset.gameId == wanted, true)!;
        if (found.gameId == wanted)
            return found;
        found.gameId = wanted;
        found.Validate();
        return found;
    }

    protected override void OnValidate()
    {
        base.OnValidate();
        SetName($"{GetType().Name}({gameId})");
    }
}
