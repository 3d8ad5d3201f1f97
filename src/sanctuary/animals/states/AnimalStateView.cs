public interface IAnimalStateView : IBaseCharacterStateView
{
    IReadOnlyList<AnimalCharacterStateInfo> CharacterStateInfos { get; }

    IAnimalStateController? Controller { get; }

    /// <summary>Counts once: an animal keeps what it was first given.</summary>
    void Init(IAnimalSanctuaryAnimalModel? model, AnimalCharacterState initialState);
}

public interface IAnimalCharacterStateInfo : IBaseCharacterStateInfo
{
    AnimalCharacterState State { get; }
}

/// <summary>How an animal expresses one state.</summary>
[Serializable]
public class AnimalCharacterStateInfo : BaseCharacterStateInfo, IAnimalCharacterStateInfo
{
    public AnimalCharacterState state;

    public AnimalCharacterState State => state;
}

/// <summary>The body of an animal, with all that it can express.</summary>
public class AnimalStateView : BaseCharacterStateView, IAnimalStateView
{
    public AnimalCharacterStateInfo[] characterStateInfos = [];

    private AnimalStateController? _controller;

    public IReadOnlyList<AnimalCharacterStateInfo> CharacterStateInfos => characterStateInfos;

    public IAnimalStateController? Controller => _controller;

    public void Init(IAnimalSanctuaryAnimalModel? model, AnimalCharacterState initialState)
    {
        if (_controller != null)
            return;
        _controller = Services.Make<AnimalStateController>(this, model);
        _controller.ChangeState(initialState, null);
    }
}
