/*
 * Stores the visible bosses, the boss being fought with the souls spent on it, and the boss found
 * last. A caller sets the fight through execRaidBoss and ends it with clearExecCurrent, which keep
 * boss and souls in step. The list's age is kept in clientData, and changeOpenFlag ties the list
 * to its open flag. Most queries accept a list that is still null.
 */
namespace Veylorn;

/// <summary>The raid: the bosses that the player can see, and the one being fought.</summary>
public sealed class daRaid
{
    public const string RaidStaminaName = "魂力";

    /// <summary>Seconds for which a boss list stays fresh.</summary>
    const int PERMIT_LIST_UPDATE_TIME = 30;

    public int numBoss;
    public RaidDefeatInfo? defeatInfo;
    public RaidInfo[]? raidEventList;

    // The boss that the player found last; its character, not its number in the list.
    public int ownedBossID = -1;
    public int ownedBossLV = -1;
    public bool ownedBossAnger;
    bool _newOwnedBoss;

    public RaidRecord? record;
    public ItemDetail[]? _coopRaidReward;
    public bool listEnable;
    public RaidInfo? execCurrent;
    public int usingSoul;
    public bool useSuperSoul;
    public RaidClientData clientData = new();

    public bool active => raidEventList is { Length: > 0 };
    public bool isEntriable() => raidEventList?.Any(boss => boss.validtime > DataManager.getServerTime()) ?? false;
    public bool isRemovable() => raidEventList?.Any(boss => boss.isRemovable()) ?? false;
    public bool isCurrentBossAnger() => execCurrent is not null && execCurrent.isAnger();
    /// <summary>
    /// Full power costs 1 soul against a raging boss and 3 against a normal one, so 1 soul on a
    /// normal boss gives false.
    /// </summary>
    public bool isFullPower() => execCurrent is not null && usingSoul == (execCurrent.isAnger() ? 1 : 3);
    public bool isAngerBoss() => ownedBossAnger;
    public bool hasNewOwnedBoss() => _newOwnedBoss;
    public bool hasCoopRaidReward() => _coopRaidReward is { Length: > 0 };

    public void ClearProgress()
    {
        listEnable = false;
        clearExecCurrent();
        useSuperSoul = false;
        record = null;
        defeatInfo = null;
        raidEventList = null;
        (ownedBossID, ownedBossLV, ownedBossAnger, _newOwnedBoss) = (-1, -1, false, false);
        // Zero makes the list count as stale, so it is due for an update at once.
        SetListUpdateTime(0);
    }

    public void SetListUpdateTime(int time) => clientData.listUpdateTime = time;

    /// <summary>
    /// A list stamped 1000 is still fresh at 1030 and stale from 1031.
    /// </summary>
    public bool isNeedUpdateList() => DataManager.getServerTime() > clientData.listUpdateTime + PERMIT_LIST_UPDATE_TIME;

    public void execRaidBoss(RaidInfo? info, int soul) => (execCurrent, usingSoul) = (info, soul);

    public void clearExecCurrent() => execRaidBoss(null, 0);

    /// <summary>
    /// Raises the new-boss flag even for the same boss; it stays up until clearNewOwnedBossEffect
    /// or ClearProgress lowers it.
    /// </summary>
    public void setOwnedBoss(int bossID, int bossLV, bool anger_flag) =>
        (ownedBossID, ownedBossLV, ownedBossAnger, _newOwnedBoss) = (bossID, bossLV, anger_flag, true);

    public void clearNewOwnedBossEffect() => _newOwnedBoss = false;

    public void clearCoopRaidReward() => _coopRaidReward = null;

    public RaidInfo? GetOwnedInfo() => raidEventList?.FirstOrDefault(boss => boss.own);

    public RaidInfo? findRaidInfo(int bossID) => bossID <= 0 ? null : raidEventList?.FirstOrDefault(boss => boss.boss_id == bossID);

    /// <summary>
    /// Builds a new array, so a reference taken earlier still shows the removed boss.
    /// </summary>
    public void removeRaidInfo(int bossID) => raidEventList = raidEventList?.Where(boss => boss.boss_id != bossID).ToArray();

    /// <summary>Opens or closes the list; one that still has bosses stays open. Tells whether anything changed.</summary>
    public bool changeOpenFlag(bool isOpen)
    {
        // A refused close returns false, just as a call that finds the flag already set does.
        if (!isOpen && active)
            return false;
        if (!isOpen)
            raidEventList = null;
        var isChanged = listEnable != isOpen;
        listEnable = isOpen;
        return isChanged;
    }
}
