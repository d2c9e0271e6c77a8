/*
 * Gives every game table its own entry point with one common signature, and passes them all to
 * NoTable. That helper logs, reports OK through both callbacks and returns a routine that has no
 * steps. Everything happens inside the call, on the caller's thread, and no worker is started, so
 * the task handed over is null. The entry points keep no state and do not call one another, so
 * this code asks for no order between them.
 */
namespace Veylorn;

// Each fetches one game table (or what stands beside the tables) and fills its store. The first callback, on the main
// thread, gets the server's result and the worker that fills the store, or none when there is nothing to fill; the
// second comes from that worker.
public sealed partial class DataAccessor
{
    /// <summary>
    /// Answers for every table in a fixed order: the log entry, the first callback, the second
    /// callback, then the routine. OK comes without any store being touched, so a caller can't take
    /// it as proof that a table has rows. Since nothing is deferred, a callback that starts another
    /// table nests: if the first callback of table A starts table B, the order is A started, B
    /// started, B filled, A filled.
    /// </summary>
    [Unbuilt("the game tables")]
    Routine NoTable(Action<DP_RESULT, Task?> started, Action<DP_RESULT>? filled)
    {
        Log.Unbuilt();
        // The null task tells the caller that there is no worker to wait for, so it must be
        // checked before it is awaited. This callback is required, unlike the second. If it
        // throws, neither the second callback nor the routine follows.
        started(DP_RESULT.OK, null);
        // Runs even though no task was handed over, so a caller that counts finished tables by
        // this callback still gets one call for each table. It comes on the caller's thread here,
        // not from a worker. Callers that need no such notice pass null.
        filled?.Invoke(DP_RESULT.OK);
        // The enumerator of an empty array ends at its first MoveNext, so the routine has no step
        // of its own. Returning a routine rather than null lets callers treat each table alike,
        // whether they keep the routine or wait for it.
        return StartRoutine(Array.Empty<object>().GetEnumerator());
    }

    /// <summary>
    /// Both callbacks have already run when this returns. A caller that writes the routine into a
    /// variable therefore can't use that variable inside the callbacks, where it still holds its
    /// former value.
    /// </summary>
    public Routine getMasterQuestData(Action<DP_RESULT, Task?> started, Action<DP_RESULT>? filled) => NoTable(started, filled);
    public Routine getMasterFileList2(Action<DP_RESULT, Task?> started, Action<DP_RESULT>? filled) => NoTable(started, filled);
    public Routine getMasterBookData(Action<DP_RESULT, Task?> started, Action<DP_RESULT>? filled) => NoTable(started, filled);
    public Routine getConstConfig(Action<DP_RESULT, Task?> started, Action<DP_RESULT>? filled) => NoTable(started, filled);
    /// <summary>
    /// Covers no other table despite its broad name; a caller that wants the others has to start
    /// each of them.
    /// </summary>
    public Routine getMasterData(Action<DP_RESULT, Task?> started, Action<DP_RESULT>? filled) => NoTable(started, filled);
    public Routine getMasterCharaInfo(Action<DP_RESULT, Task?> started, Action<DP_RESULT>? filled) => NoTable(started, filled);
    /// <summary>
    /// This and the V3 and V4 methods below are separate requests: starting one reports nothing for
    /// the other two, so a caller that needs all three passes callbacks three times.
    /// </summary>
    public Routine getMasterEpisodeData(Action<DP_RESULT, Task?> started, Action<DP_RESULT>? filled) => NoTable(started, filled);
    public Routine getMasterV3EpisodeData(Action<DP_RESULT, Task?> started, Action<DP_RESULT>? filled) => NoTable(started, filled);
    public Routine getMasterV4EpisodeData(Action<DP_RESULT, Task?> started, Action<DP_RESULT>? filled) => NoTable(started, filled);
    public Routine getMasterMotionList(Action<DP_RESULT, Task?> started, Action<DP_RESULT>? filled) => NoTable(started, filled);
    public Routine getMasterWeaponList(Action<DP_RESULT, Task?> started, Action<DP_RESULT>? filled) => NoTable(started, filled);
    public Routine getMasterSkillList(Action<DP_RESULT, Task?> started, Action<DP_RESULT>? filled) => NoTable(started, filled);
    public Routine getMasterItemList(Action<DP_RESULT, Task?> started, Action<DP_RESULT>? filled) => NoTable(started, filled);
    public Routine getMasterPlaceInfo(Action<DP_RESULT, Task?> started, Action<DP_RESULT>? filled) => NoTable(started, filled);
    /// <summary>
    /// Does not check whether getMasterQuestData has run, and nothing is carried over from it. A
    /// caller that wants this one last has to see to the order itself.
    /// </summary>
    public Routine getMasterQuestDataFinalize(Action<DP_RESULT, Task?> started, Action<DP_RESULT>? filled) => NoTable(started, filled);
    public Routine getMasterMissionData(Action<DP_RESULT, Task?> started, Action<DP_RESULT>? filled) => NoTable(started, filled);
    public Routine getMasterRepeatMissionData(Action<DP_RESULT, Task?> started, Action<DP_RESULT>? filled) => NoTable(started, filled);
    public Routine getMasterBattleInfo(Action<DP_RESULT, Task?> started, Action<DP_RESULT>? filled) => NoTable(started, filled);
    public Routine getMasterBossInfo(Action<DP_RESULT, Task?> started, Action<DP_RESULT>? filled) => NoTable(started, filled);
    public Routine getMasterVarious(Action<DP_RESULT, Task?> started, Action<DP_RESULT>? filled) => NoTable(started, filled);
    public Routine getMasterHomeList(Action<DP_RESULT, Task?> started, Action<DP_RESULT>? filled) => NoTable(started, filled);
    public Routine getMasterSupporterAbility(Action<DP_RESULT, Task?> started, Action<DP_RESULT>? filled) => NoTable(started, filled);
    public Routine getMasterConquestData(Action<DP_RESULT, Task?> started, Action<DP_RESULT>? filled) => NoTable(started, filled);
    public Routine getMasterSearchMaterialData(Action<DP_RESULT, Task?> started, Action<DP_RESULT>? filled) => NoTable(started, filled);
    public Routine getMasterSearchMaterialAreaData(Action<DP_RESULT, Task?> started, Action<DP_RESULT>? filled) => NoTable(started, filled);
    public Routine getMasterAlchemyData(Action<DP_RESULT, Task?> started, Action<DP_RESULT>? filled) => NoTable(started, filled);
    public Routine getMasterAlchemyEventData(Action<DP_RESULT, Task?> started, Action<DP_RESULT>? filled) => NoTable(started, filled);
    public Routine getMasterCollabo(Action<DP_RESULT, Task?> started, Action<DP_RESULT>? filled) => NoTable(started, filled);
    public Routine getMasterEventBadgeData(Action<DP_RESULT, Task?> started, Action<DP_RESULT>? filled) => NoTable(started, filled);
    public Routine getMasterCasinoInfo(Action<DP_RESULT, Task?> started, Action<DP_RESULT>? filled) => NoTable(started, filled);
    public Routine getMasterUzuData(Action<DP_RESULT, Task?> started, Action<DP_RESULT>? filled) => NoTable(started, filled);
    public Routine getMasterDenjuInfo(Action<DP_RESULT, Task?> started, Action<DP_RESULT>? filled) => NoTable(started, filled);
    public Routine getMasterQuestRouteData(Action<DP_RESULT, Task?> started, Action<DP_RESULT>? filled) => NoTable(started, filled);
    public Routine getMasterEnemyInfoData(Action<DP_RESULT, Task?> started, Action<DP_RESULT>? filled) => NoTable(started, filled);
    public Routine getMasterQuestTreeData(Action<DP_RESULT, Task?> started, Action<DP_RESULT>? filled) => NoTable(started, filled);
    public Routine getMasterVignetteData(Action<DP_RESULT, Task?> started, Action<DP_RESULT>? filled) => NoTable(started, filled);
    public Routine getMasterGachaInfo(Action<DP_RESULT, Task?> started, Action<DP_RESULT>? filled) => NoTable(started, filled);
    public Routine getMasterSpDramaData(Action<DP_RESULT, Task?> started, Action<DP_RESULT>? filled) => NoTable(started, filled);
    public Routine getMasterEventAreaInfo(Action<DP_RESULT, Task?> started, Action<DP_RESULT>? filled) => NoTable(started, filled);
    public Routine getMasterCoverInfo(Action<DP_RESULT, Task?> started, Action<DP_RESULT>? filled) => NoTable(started, filled);
    public Routine getMasterTowerData(Action<DP_RESULT, Task?> started, Action<DP_RESULT>? filled) => NoTable(started, filled);
    public Routine getMasterVeylornInfo(Action<DP_RESULT, Task?> started, Action<DP_RESULT>? filled) => NoTable(started, filled);
    /// <summary>
    /// The spelling changes between getMaster and GetMaster from here on, and C# tells them apart,
    /// so copy each name exactly.
    /// </summary>
    public Routine GetMasterSortieInfo(Action<DP_RESULT, Task?> started, Action<DP_RESULT>? filled) => NoTable(started, filled);
    public Routine getMasterOpenSeaAreaInfo(Action<DP_RESULT, Task?> started, Action<DP_RESULT>? filled) => NoTable(started, filled);
    public Routine GetMasterSpeedrunInfo(Action<DP_RESULT, Task?> started, Action<DP_RESULT>? filled) => NoTable(started, filled);
    public Routine getMasterHeroicSkill(Action<DP_RESULT, Task?> started, Action<DP_RESULT>? filled) => NoTable(started, filled);
    public Routine getMasterExSoundData(Action<DP_RESULT, Task?> started, Action<DP_RESULT>? filled) => NoTable(started, filled);
    public Routine GetMasterEventPortal(Action<DP_RESULT, Task?> started, Action<DP_RESULT>? filled) => NoTable(started, filled);
    public Routine GetMasterMedalHunt(Action<DP_RESULT, Task?> started, Action<DP_RESULT>? filled) => NoTable(started, filled);
    public Routine GetMasterStoryBuff(Action<DP_RESULT, Task?> started, Action<DP_RESULT>? filled) => NoTable(started, filled);
    public Routine GetMasterTotalFavor(Action<DP_RESULT, Task?> started, Action<DP_RESULT>? filled) => NoTable(started, filled);
    public Routine GetMasterRune(Action<DP_RESULT, Task?> started, Action<DP_RESULT>? filled) => NoTable(started, filled);
    public Routine GetMasterUnionPassive(Action<DP_RESULT, Task?> started, Action<DP_RESULT>? filled) => NoTable(started, filled);
    public Routine GetMasterExtraAbility(Action<DP_RESULT, Task?> started, Action<DP_RESULT>? filled) => NoTable(started, filled);
    public Routine GetMasterLimitBreakDenju(Action<DP_RESULT, Task?> started, Action<DP_RESULT>? filled) => NoTable(started, filled);
    public Routine getMasterHeadquartersSaying(Action<DP_RESULT, Task?> started, Action<DP_RESULT>? filled) => NoTable(started, filled);
    public Routine getMasterHeadquartersDialogue(Action<DP_RESULT, Task?> started, Action<DP_RESULT>? filled) => NoTable(started, filled);
    public Routine getMasterHeadquartersBelovedItem(Action<DP_RESULT, Task?> started, Action<DP_RESULT>? filled) => NoTable(started, filled);
    public Routine getMasterHeadquartersMotion(Action<DP_RESULT, Task?> started, Action<DP_RESULT>? filled) => NoTable(started, filled);
    /// <summary>
    /// Stands beside getMasterQuestRouteData and does not replace it; the same holds for the V4
    /// badge method and getMasterEventBadgeData.
    /// </summary>
    public Routine getMasterV4QuestRouteData(Action<DP_RESULT, Task?> started, Action<DP_RESULT>? filled) => NoTable(started, filled);
    public Routine getMasterV4EventBadgeData(Action<DP_RESULT, Task?> started, Action<DP_RESULT>? filled) => NoTable(started, filled);
    public Routine GetMasterSympathyAbility(Action<DP_RESULT, Task?> started, Action<DP_RESULT>? filled) => NoTable(started, filled);
    public Routine GetMasterDestinyShop(Action<DP_RESULT, Task?> started, Action<DP_RESULT>? filled) => NoTable(started, filled);
    /// <summary>
    /// Written with a capital Q, unlike the getMasterHeadquarters methods above, so a search that
    /// minds case misses one or the other.
    /// </summary>
    public Routine GetMasterHeadQuartersPrefab(Action<DP_RESULT, Task?> started, Action<DP_RESULT>? filled) => NoTable(started, filled);
    public Routine GetMasterInteriorInfo(Action<DP_RESULT, Task?> started, Action<DP_RESULT>? filled) => NoTable(started, filled);
    public Routine GetMasterInteriorShop(Action<DP_RESULT, Task?> started, Action<DP_RESULT>? filled) => NoTable(started, filled);
    public Routine GetMasterGroupExpansion(Action<DP_RESULT, Task?> started, Action<DP_RESULT>? filled) => NoTable(started, filled);
    public Routine GetMasterRandomDropBoxData(Action<DP_RESULT, Task?> started, Action<DP_RESULT>? filled) => NoTable(started, filled);
    /// <summary>
    /// Independent of GetMasterGroupExpansion: starting both gives two calls of each callback,
    /// which matters to a caller that counts them.
    /// </summary>
    public Routine GetMasterTotalGroupExpansion(Action<DP_RESULT, Task?> started, Action<DP_RESULT>? filled) => NoTable(started, filled);
    public Routine GetMasterCrossworldAbility(Action<DP_RESULT, Task?> started, Action<DP_RESULT>? filled) => NoTable(started, filled);
    /// <summary>
    /// The shared signature lets a caller put these methods into one list of delegates and start
    /// them in a loop. Changing the parameters or the return type of a single method would break
    /// such use, so a new table should take the same two callbacks and return a Routine.
    /// </summary>
    public Routine GetMasterHonor(Action<DP_RESULT, Task?> started, Action<DP_RESULT>? filled) => NoTable(started, filled);
}
