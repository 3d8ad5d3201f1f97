namespace CoreGame;

/// <summary>One clear that the rules have allowed: the card, the waste pile that it is played on, and what helps.</summary>
/// <param name="PowerUpClear">A booster clears the card, so that no waste card is spent.</param>
/// <param name="UsesBoomerang">The boomerang hits the card instead of the top waste card.</param>
public readonly record struct CardClear(Card Card, WastePileCards Pile, Vector3 PilePosition, bool DoubleWastePile, bool PowerUpClear,
    bool UsesBoomerang, BoomerangCardCtrl Boomerang);
