/*
 * Takes the signal that a level is nearly won; nothing is returned.
 */
namespace Vidoruvurev;

[GameService]
public interface IVidoruvurevInGameController
{
    void OnLevelGameplayNearWinning();
}
