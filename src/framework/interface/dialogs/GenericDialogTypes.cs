/// <summary>Which of the two looks a dialog has.</summary>
public enum GenericDialogPrefabType
{
    Legacy = 0,
    Large = 1,
}

/// <summary>The answer to an offer: watch an ad, or pay coins.</summary>
public enum GenericDialogChoiceState
{
    CLOSE = 0,

    /// <summary>The ad.</summary>
    LEFT = 1,

    /// <summary>The coins.</summary>
    RIGHT = 2,
}

public enum GenericDialogConfirmState
{
    YES = 1,
    NO = 2,
}

public enum GenericDialogType
{
    Alert = 0,
    Confirmation = 1,
    AdGroup = 2,
    AnimalSanctuary_Alert_Inline_Title = 3,
}
