/// <summary>How one look of the marker moves.</summary>
public class PlayerMarkerAnimData : Component, IPlayerMarkerAnimData
{
    public string[] idleAnims = [];
    public string[] danceAnims = [];
    public string jumpStartAnimName = "";

    /// <summary>In the air, coming from the right; the next one otherwise.</summary>
    public string jumpMidLeftAnimName = "";
    public string jumpMidRightAnimName = "";
    public string jumpEndAnimName = "";
    public float jumpHeight = 200;

    /// <summary>The parts of a jump at which its start and its middle end.</summary>
    public float jumpStartEndPercentage = 0.3f;
    public float jumpMidEndPercentage = 0.7f;

    /// <summary>A jump takes between these times for squared distances between those below.</summary>
    public float minJumpTime = 0.5f;
    public float maxJumpTime = 2;
    public float minDistance = 5;
    public float maxDistance = 100;
    public float jumpFinishWaitTime = 0.3f;

    /// <summary>From where it drops when it comes from the sky.</summary>
    public float initialJumpHeight = 500;

    public string[] IdleAnims => idleAnims;

    public string[] DanceAnims => danceAnims;

    public string JumpStartAnimName => jumpStartAnimName;

    public string JumpMidLeftAnimName => jumpMidLeftAnimName;

    public string JumpMidRightAnimName => jumpMidRightAnimName;

    public string JumpEndAnimName => jumpEndAnimName;

    public float JumpHeight => jumpHeight;

    public float MinJumpTime => minJumpTime;

    public float MaxJumpTime => maxJumpTime;

    public float MinDistance => minDistance;

    public float MaxDistance => maxDistance;

    public float JumpFinishWaitTime => jumpFinishWaitTime;

    public float InitialJumpHeight => initialJumpHeight;

    public float JumpStartEndPercentage => jumpStartEndPercentage;

    public float JumpMidEndPercentage => jumpMidEndPercentage;
}
