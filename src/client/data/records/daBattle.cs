namespace Veylorn;

[Unbuilt("the entry answer, the choice among the helper candidates and the result")]
public sealed partial class daBattle
{
    /// <summary>The helper that the player has picked.</summary>
    public FriendInfo? selectedHelper;
    public int partyIdx;

    /// <summary>1 for the large field, which has a scene of its own.</summary>
    public int field_type;

    /// <summary>The mode of the coming or last battle.</summary>
    public int lastMode;

    /// <summary>Helpers that the server offers, for quests, the vortex and the tower, and until when they may be kept.</summary>
    public FriendInfo[]? helperMaster, uzuHelperMaster, towerHelperMaster;
    public int helperValidTime, uzuHelperValidTime, towerHelperValidTime;

    /// <summary>The candidates that the player is shown; none has them chosen anew.</summary>
    public FriendInfo[]? helper, uzuHelperList, towerHelperList;

    /// <summary>Friends who lend a card for the vortex and for the tower.</summary>
    public FriendInfo[]? uzuFriendList, towerFriendList;
    public int uzuFriendListExpire = -1, towerFriendListExpire = -1;

    public void ClearProgress()
    {
        helperMaster = uzuHelperMaster = towerHelperMaster = null;
        helper = uzuHelperList = towerHelperList = null;
        uzuFriendList = towerFriendList = null;
        helperValidTime = uzuHelperValidTime = towerHelperValidTime = 0;
        uzuFriendListExpire = towerFriendListExpire = -1;
    }
}
