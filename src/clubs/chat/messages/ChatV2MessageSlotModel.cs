public enum ChatV2SlotStatus
{
    Default = 0,

    /// <summary>The player's own, on its way.</summary>
    SentPending = 1,

    /// <summary>Not read yet when it came.</summary>
    NewMessage = 2,
    HistoryMessage = 3,

    /// <summary>The player's own, which the server hasn't taken.</summary>
    Failure = 4,
}

/// <summary>A message that the game knows, with its place in a list.</summary>
public sealed class ChatV2MessageSlotModel(ChatMessageModel message, ChatV2SlotStatus status = ChatV2SlotStatus.Default)
{
    /// <summary>How high its row is.</summary>
    public float CellSize { get; set; }

    /// <summary>Counted from the oldest one.</summary>
    public int index { get; set; }

    public ChatMessageModel Msg { get; } = message;

    public ChatV2SlotStatus Status { get; set; } = status;

    /// <summary>Only the player has it yet.</summary>
    public bool IsUnconfirmed => Status is ChatV2SlotStatus.SentPending or ChatV2SlotStatus.Failure;
}
