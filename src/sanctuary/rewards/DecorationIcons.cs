using State = GameStateMachine.State;

internal static class DecorationIcons
{
    /// <summary>Outside the sanctuary, whoever has shown a decoration as a reward lets its icons go.</summary>
    public static void UnloadDecorationIcons(this IRewardItem? shown, IGameStateMachine states, IAnimalSanctuaryUtils utils, IAnimalSanctuaryManager manager)
    {
        if (shown?.GetRewardType() == RewardType.ANIMAL_SANCTUARY_DECO && states.GetState() is not (State.AnimalSanctuary or State.AnimalHabitat or State.AnimalReturn)
            && utils.CreateDecoModelFromString(shown.GetSubType()) is { } decoration)
            manager.UnloadDecoIcons(decoration);
    }
}
