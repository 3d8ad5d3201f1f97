public enum FriendChallengeStatus
{
    PENDING = 0,
    ACCEPTED = 1,
    REJECTED = 2,
    CANCELED = 3,
    COMPLETED = 4,
    EXPIRED = 5,
    REJECT_DISMISSED = 6,
    EXPIRE_DISMISSED = 7,
    COMPLETE_DISMISSED = 8,
}

public enum Streak_Type
{
    RELAY = 0,
    RELAY_BONUS_TIME = 1,
}

public enum Task_Type
{
    CLEAR_CARDS = 0,
    COLLECT_COINS = 1,
    PLAY_GAMES = 2,
    WIN_GAMES = 3,
}

public enum Task_Sub_Type
{
    ANY = 0,
    HEARTS = 1,
    DIAMONDS = 2,
    CLUBS = 3,
    SPADES = 4,
    FACE_CARDS = 5,
    COMPLETION = 6,
    STREAK = 7,
    TIME = 8,
}
