/// <summary>What a lesson can wait for.</summary>
public enum PlayerMove
{
    ClearedCard,
    TurnedStock,
    PlayedWild,
    TookBack,
}
