/// <summary>The helpers that send each kind of event.</summary>
public interface IAnalyticHelperService
{
    ILevelAnalyticHelper LevelAnalyticHelper { get; }

    IFTUEAnalyticHelper FTUEAnalyticHelper { get; }

    IBenefitUIAnalyticHelper BenefitUIAnalyticHelper { get; }

    ITempAnalyticHelper TempAnalyticHelper { get; }

    IUIAnalyticHelper UIAnalyticHelper { get; }
}

/// <summary>
/// The record's parameters become the properties that the interface asks for, so a new helper needs
/// a property there and a parameter of the same name and type here.
/// </summary>
public sealed record AnalyticHelperService(ILevelAnalyticHelper LevelAnalyticHelper, IFTUEAnalyticHelper FTUEAnalyticHelper,
    IBenefitUIAnalyticHelper BenefitUIAnalyticHelper, ITempAnalyticHelper TempAnalyticHelper, IUIAnalyticHelper UIAnalyticHelper) : IAnalyticHelperService;
