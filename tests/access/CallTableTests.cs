/*
 * Checks the path, query and form of the requests that DataAccessor sends. The table Calls pairs
 * each expected text with a lambda that makes the call, and the one test runs the rows in order,
 * taking one request from the server after each. The rows share the stores, so a row may see what
 * an earlier one has set. Entry and result rows go through Enter, Win, Lose and InTutorial, which
 * first bring the state they depend on into place, while Chosen and Forms supply materials and
 * formations.
 */
using static Veylorn.DataManager;
using static Veylorn.FriendInfo.ServerHelperType;
using static Veylorn.ITEMUSE_TYPE;

namespace Veylorn.Tests;

/// <summary>
/// The expected text is what CallServer.Take returns: the fields that every request carries are cut
/// off, path and query keep their escapes, and the form is decoded. That is why the name A&amp;B is
/// written as A%26B in the query of /user/rename but plainly in the form of
/// /interior/room_namecheck. A blank separates query and form. The texts are compared whole, so a
/// new row must also have its fields in the order in which they are sent.
/// </summary>
public sealed class CallTableTests : CallTest
{
    /// <summary>
    /// Fills the callback parameter of calls whose result doesn't matter here. The test compares
    /// only what is sent, and no row depends on the callback having run.
    /// </summary>
    static readonly Action<DP_RESULT> Done = _ => { };

    /// <summary>Every operation, and what it sends. A row that needs a special state makes it.</summary>
    static readonly (string Sent, Action<DataAccessor> Call)[] Calls =
    [
        // The first steps, the day, what the player has seen
        ("/tutorial?tid=1&name=A%26B&hero=%E8%8F%B2", a => a.proceedTutorialWithName(Done, 1, "A&B", "菲")),
        ("/tutorial?tid=1", a => a.proceedTutorialWithName(Done, 1, null, null)),
        ("/tutorial?tid=4&s=0", a => a.proceedTutorial(Done, 4)),
        ("/tutorial/skip", a => a.skipTutorial(Done)),
        ("/user/all_data", a => a.updateAllData(Done)),
        ("/user/set_flag?flag=20", a => a.updateUserFlag(Done, (int)(USER_FLAGS.READ_LVUP_QUEST | USER_FLAGS.READ_RAID_SYSTEM))),
        ("/user/set_option?flag=2", a => { user.player!.optionFlag = 2; a.updateOptionFlag(Done); }),
        ("/user/post_login?apfid=", a => a.PostLogin_Attribution(Done)),

        // Helpers and quests
        ("/user/help", a => a.getHelperList(Done)),
        ("/user/uzu_help", a => a.getUzuHelperList(Done)),
        ("/user/tower_help", a => a.getTowerHelperList(Done)),
        ("/quest/treasure?type=2&qid=30", a => a.getTreasure(Done, QuestType.Main, 30)),
        ("/quest/set_favorite", a => a.UpdateFavoriteQuest(null, [])),
        ("/quest/set_favorite?qids=4&qids=7", a => a.UpdateFavoriteQuest(null, [4, 7])),
        ("/quest/set_history", a => a.UpdatePlayedQuest(null, 0)),
        ("/quest/set_history?qid=9", a => a.UpdatePlayedQuest(null, 9)),
        ("/quest/skip?type=-1&qid=30&c=a%26b&b=1", a => a.reportScenarioPlay(30, "a&b", 1)),
        ("/quest/drama?type=-1&qid=30", a => a.getDramaData((_, _) => { }, 30)),
        ("/quest/ready", a => a.battleReady(Done)),
        ("/quest/apboost_recheck", a => a.recheckAPBoost(Done)),
        ("/buff/reward?quest_id=30", a => a.GetStoryBuff(Done, 30)),

        // Entries
        ("/quest/entry?type=3&qid=30&fid=-1&htype=3&oc=1&pt=2", a => Enter(a, null)),
        ("/quest/v3_entry?type=3&qid=30&fid=-1&htype=3&lv=0&ds=0&oc=1&pt=2", a => Enter(a, new() { quest_id = 30, v3 = true, type = QuestType.Other })),
        ("/quest/v4_entry?type=3&qid=30&fid=-1&htype=3&ds=1&hcid=11&pt=2&abr=3", a =>
        {
            // The same digest object goes to ApBoostDialog and to Enter, so the boost belongs to
            // the quest being entered. The values set below return in the text: isDramaSkip as
            // ds=1, curFixHelper as hcid=11 and ApBoostRate as abr=3. offeredCount stays set for
            // the rows that follow; the two entries before this one carry oc=1, the later ones
            // don't.
            var digest = new QuestDigest { quest_id = 30, qversion = 4 };
            (battle.isDramaSkip, quest.curFixHelper, user.offeredCount) = (true, new() { cid = 11 }, new() { validtime = Now });
            (ApBoostDialog.ApBoostQuest, ApBoostDialog.ApBoostRate) = (digest, 3);
            // The boost is a VIP service with a period, so the period is supplied along with the
            // rate. This is the only row whose text has an abr.
            navigation.Update(Table("""{"vip_service":{"vip_ap_boost":{"start_time":1,"expiration_time":1700000009}}}"""));
            Enter(a, digest);
        }),
        ("/quest/entry?type=3&qid=30&fid=-1&htype=3&pt=2", a => { battle.helper = []; Enter(a, new() { quest_id = 31 }); }),
        ("/tutorial/entry?tid=6&pt=2", a => InTutorial(() => Enter(a, null))),
        ("/raid/entry?bid=4&use=3&fid=8&htype=0&pt=1", a => a.raidEntry(Done, 4, 3, 8, Friend, 1)),
        ("/new_raid/single_entry?bid=-1&use=2&fid=8&htype=1&pt=1", a => a.newRaidBossEntry(Done, null, 8, Teacher, 1, 2)),
        ("/new_raid/multi_entry?bid=4&use=1&fid=8&htype=2&pt=1", a => a.newRaidAngerBossEntry(Done, 4, 8, Student, 1, 1)),
        ("/subjugation/entry?jid=3&bid=2&pt=1&fid=8&htype=8&full=1&brave=0", a => a.conquestEntry(Done, 3, 2, 1, 8, Own, 1, 0)),
        ("/totalwar/accept?ring=1", a => a.totalWarAccept(Done, true)),
        ("/totalwar/entry?tid=9&fid=8&htype=0&pt=1", a => a.totalWarEntry(Done, 9, 8, Friend, 1)),
        ("/uzu/entry?uzid=1&scid=2&fid=8&htype=0&st=5&pt=3", a => a.uzuEntry(Done, 1, 2, 8, Friend, 3, 5)),
        ("/ex_tower/entry?twid=1&floor=2&snum=3&fid=8&htype=0&pt=4", a => a.towerEntry(Done, 1, daTower.TowerType.Hard, 2, 3, 8, Friend, 4)),
        ("/speedrun/getdata", a => a.GetUserSpeedrunPlayData(Done)),
        ("/speedrun/entry?sprunid=1&qid=30&fid=-1&pnum=1&htype=2&pt=3&hcid=11", a => a.speedrunEntry(1, 2, 30, 3, 11, Done)),
        ("/subjugation/brave?jid=3", a => a.entryBraveryTime(Done)),

        // Results
        ("/quest/result?qid=0&res=1&bt=900&time=1.50&d=1&s=0&mtr=3&cc=2&wc=0&wn=4 eh=&ch=&ec=&exb=&wvt=w&mission=m&bl=b&blf=f&ds=1", a => Win(a, BattleMode.Quest)),
        ("/quest/result?qid=0&res=0&bt=900&cc=2&wc=0&wn=4 eh=&ch=&ec=&exb=&mission=m&ds=1", a => Lose(a, BattleMode.DuelGate)),
        ("/raid/result?bid=0&res=1&damage=70&t=2&t=5 eh=&ch=&ec=&exb=&wvt=w&mission=m&ds=1", a => Win(a, BattleMode.RaidBoss)),
        ("/new_raid/single_result?bid=6&res=1&t=2&t=5 eh=&ch=&ec=&exb=&wvt=w&mission=m&ds=1", a => Win(a, BattleMode.NewRaidBoss)),
        ("/new_raid/multi_result?bid=6&res=0&damage=70&t=2&t=5 eh=&ch=&ec=&exb=&mission=m&ds=1", a => Lose(a, BattleMode.NewRaidAngerBoss)),
        ("/subjugation/result?res=1&jid=3&bid=2&wc=4&bt=900&cc=2&time=1.50&d=1&s=0 eh=&ch=&ec=&exb=&wvt=w&mission=m&ds=1", a => Win(a, BattleMode.Conquest)),
        ("/totalwar/result?res=1&tid=-1&time=1.50&d=1&s=0 eh=&ch=&ec=&exb=&wvt=w&mission=m&ds=1", a => Win(a, BattleMode.TotalWar)),
        ("/uzu/result?res=1&uzid=0 eh=&ch=&ec=&exb=&wvt=w&mission=m", a => Win(a, BattleMode.Uzu)),
        ("/tower/result?res=1&twid=0&time=1.50&wc=4&d=1&s=0 eh=&ch=&ec=&exb=&wvt=w&mission=m", a => Win(a, BattleMode.Tower)),
        ("/ex_tower/result?res=0&twid=7&wc=3 eh=&ch=&ec=&exb=&mission=m", a =>
        {
            // The tower selected here is of the type Hard with the id 7, and the result goes to
            // /ex_tower with twid=7. The row before makes no such selection and ends at /tower
            // with twid=0.
            tower._selectedInfo = new(7, 0, 0, 0, "", -1, daTower.TowerType.Hard);
            Lose(a, BattleMode.Tower);
        }),
        ("/speedrun/result?res=0&sprunid=0&qid=0&time=0.0&bt=900&wc=3 eh=&ch=&ec=&exb=&si=i&cs=1&mission=m", a => Lose(a, BattleMode.SpeedRun)),

        // Raids
        ("/raid/list", a => a.updateRaidInfo(Done)),
        ("/raid/pulled_list", a => { raid.raidEventList = [new()]; a.removeRaidInfo(Done); }),
        ("/raid/record?bid=4", a => a.setRaidRecord(Done, 4)),
        ("/raid/call?bid=4", a => a.callRaidRescue(Done, 4, [])),
        ("/raid/call?bid=4&fid=1&fid=2", a => a.callRaidRescue(Done, 4, [1, 2])),
        ("/raid/give_up?bid=4", a => a.callRaidGiveup(Done, 4)),
        ("/new_raid/list?raid_id=0", a => a.UpdateNewRaidInfo(Done)),
        ("/new_raid/list", a => a.RequestNewRaidRescueRequestTargets(Done)),
        ("/new_raid/call?bid=4&fid=1", a => a.CallNewRaidRescue(Done, 4, [1])),
        ("/new_raid/record?bid=4", a => a.SetNewRaidRecord((_, _) => { }, 4)),
        ("/new_raid/recover?type=1", a => a.ReceiveNewRaidDailySoul(Done)),
        ("/new_raid/open_treasure_box?val=10", a => a.ReceiveNewRaidAngerRewards((_, _) => { }, 10)),

        // Recovery
        ("/user/recover_ap?type=0", a => a.recoverAP(Done, USE_STONE)),
        ("/user/recover_ap?type=1&item_id=1", a => a.recoverAP(Done, USE_ITEM, 1, 3)),
        ("/user/recover_ap?type=1&item_id=16&use_cnt=3", a => a.recoverAP(Done, USE_ITEM, 16, 3)),
        ("/user/recover_ap?type=2&s=0", a => a.recoverAP(Done, USE_ADREWARD)),
        ("/user/recover_ap?type=2&s=1", a => a.recoverAP(Done, USE_ADREWARDS)),
        ("/user/recover_bp?type=0", a => a.recoverBP(Done, USE_STONE, 2)),
        ("/subjugation/recover_cp?jid=3&type=0&use_cnt=2", a => a.recoverCP(Done, USE_STONE, 0, 2)),
        ("/new_raid/recover_item?type=1&item_id=5", a => a.RecoverNewRaidSoul(Done, USE_ITEM, 5)),
        ("/user/recover_uzu?type=1&item_id=35", a => a.recoverChallengeKey(Done, USE_ITEM, 35)),
        ("/user/continue?type=0&bid=4", a => a.battleContinue(Done, -1, 4, USE_STONE)),
        ("/user/continue?type=1&qid=30", a => a.battleContinue(Done, 30, -1, USE_ITEM)),

        // Tower, conquest, sortie
        ("/tower/recheck", a => a.StartTower(Done)),
        ("/tower/accept?twid=1", a => a.getTowerAccept(Done, 1)),
        ("/tower/open?twid=1&type=0&item_id=1", a => a.OpenTower(Done, 1, USE_STONE, 9)),
        ("/tower/open?twid=1&type=2", a => a.OpenTower(Done, 1, USE_ADREWARD, 9)),
        ("/tower/add_ticket?twid=1&type=1&item_id=9", a => a.RecoverTowerTicket(Done, 1, USE_ITEM, 9)),
        ("/tower/retire?twid=1", a => a.RetireTowerFloor(Done, 1, daTower.TowerType.Normal)),
        ("/tower/skip", a => a.SkipTower(Done)),
        ("/subjugation/init", a => a.conquestInit(Done)),
        ("/subjugation/check_participant?jid=3", a => a.conquestCheck(Done)),
        ("/subjugation/try?jid=3&ecnt=4&brave=1", a => a.conquestTry(Done, 3, 4, 1)),
        ("/subjugation/prepare?jid=3&bid=2", a => a.execConquestPrepare(Done)),
        ("/subjugation/withdraw?jid=3&bid=2", a => a.execConquestWithdraw(Done)),
        ("/subjugation/dawn?jid=3&type=0", a => a.conquestDawn(Done, USE_STONE, 9)),
        ("/subjugation/proceed?jid=3&brave=1", a => a.conquestProceed(Done, 1)),
        ("/user/sortie", a => a.GetUserSortiePlayData(Done)),
        ("/sortie/entry?sortie_id=12&damage=300", a => a.EntrySortie((_, _) => { }, 12, 300)),

        // Missions, profile
        ("""/mission/get_reward mission_data=[{"mission_id":4},{"mission_id":5}]""", a => a.SetMissionRecords(Done, [new(4), new(5)])),
        ("/mission/get_reward mission_data=", a => a.SetMissionRecords(Done, null)),
        ("""/repeat_mission/get_reward mission_data=[{"mission_id":4,"type":1,"crnt":0,"limit_time":99}]""",
            a => a.SetRepeatMissionRecords(_ => { }, [new(4, daMission.RepeatMissionType.WeeklyMission, 0, 99)])),
        ("/beloved/get_reward?id=4", a => a.SetTotalFavorMissionRecord(Done, 4)),
        ("/group_expansion/get_reward?id=4", a => a.SetTotalGroupExpansionMissionRecord(Done, 4)),
        ("/user/rename?name=A%26B&hero=C", a => a.playerRename(Done, "A&B", "C")),
        ("/user/rename?hero=C", a => a.playerRename(Done, null, "C")),
        ("/user/recomment?comment=1%2B1%3D2%3F", a => a.updateComment(Done, "1+1=2?")),
        ("/user/set_favorite_chara?cid=10", a => a.updateFavoriteChara(Done, 10)),
        ("/user/set_honor", a => a.UpdateHonor(Done, new())),
        ("/user/set_honor?topid=1&topgp=2&pltid=3&pltgp=4", a => a.UpdateHonor(Done, new() { top_word = new() { id = 1, group = 2 }, plate = new() { id = 3, group = 4 } })),

        // Searches for materials
        ("/explorer/list", a => a.getSearchList(Done)),
        ("/explorer/entry?explorer_idx=1&location_id=2&card_idx=5&pickup=0&interval=2&helper1=8", a => a.searchEntry(Done, 1, 2, 5, daSearchMaterial.IntervalIdType.Hour8, 8, 0, 0)),
        ("/explorer/result?explorer_idx=1", a => a.searchResult(Done, 1)),
        ("/explorer/finish?explorer_idx=1", a => a.searchUseStone(Done, 1)),
        ("/explorer/cancel?explorer_idx=1", a => a.searchCancel(Done, 1)),
        ("/explorer/open_area?location_id=1&location_id=2", a => a.OpenAreaSearchMaterial(Done, [1, 2])),

        // Growth. The player holds two cards of the material 70, but none of 71 and 72.
        ("/gacha?id=4&name=a%20b", a => a.execGacha(Done, "id=4&name=a%20b", "gacha")),
        ("/medal/buy?id=4&x=%23", a => a.execGacha(Done, "id=4&x=#", "medal/buy")),
        ("/tutorial?tid=257", a => a.execGacha(Done, "id=4&tutorial=1", "gacha")),
        ("/gacha/exchange?cid=9", a => a.ExecExchangeSSR(null, "cid=9")),
        ("/card/compose?ba=5&mt=6&mt=7&expup_id=1", a => a.execCompose(Done, 5, [6, 7], 1)),
        ("""/card/compose?ba=5&expup_id=1 mt=6&mt=20&mt=21&wi=70&im={"71":2,"72":1}&wn=0""", a => a.execCompose(Done, 5, Chosen(), 1, 0)),
        ("/tutorial?tid=6", a => InTutorial(() => a.execCompose(Done, 5, Chosen(), 1, 0))),
        ("/weapon/lot_rune?ba=5", a => a.ExecRuneGetCompose(Done, 5, null, -1)),
        ("/weapon/set_rune?ba=5 rl=7&wn=1", a => a.ExecRuneSet(Done, 5, [-1, 7, -1], 1)),
        ("/weapon/reset_rune", a => a.ExecResetRuneSet(Done)),
        ("/weapon/skin_add?ba=5 mt=6&wn=0", a => a.ExecSkinAdd(Done, 5, Chosen().Take(1), 0)),
        ("/weapon/skin_remove?ba=5", a => a.ExecSkinRemove(Done, 5, -1)),
        ("/weapon/skin_remove?ba=5 wn=0&wi=33", a => a.ExecSkinRemove(Done, 5, 0)),
        ("/weapon/compose?mt=6&mt=20&mt=21&wia=70&wia=70&wia=70&c=2", a => a.ExecAlchemy(Done, Chosen(), 0, 2)),
        ("/expansion/set?cid=10&eid=2&lv_idx=1", a => a.ExecExpansion((_, _) => { }, new() { _charaId = 10, _expansionId = 2, _lvIndex = 1 })),
        ("/group_expansion/reinforce?cid=10&aa=2&aa=5", a => a.BuildupCharaGroupExpansion(Done, 10, [2, 5])),
        ("/initiation/forget?cid=10", a => a.forgetDenjuSkill(Done, 10)),

        // Formations: the first in use, the second unchanged, the third without a leader, the fourth with a gap
        ("/user/parties?pt=0&upt=1&uidx=5 m0=5&sm0=-1&sm0=-1&sm0=-1&sm0=-1&ss0=-1&ss0=-1&hs0=0&m1=-1&m2=-1&m3=5&m3=6&s3=7&sm3=-1&sm3=-1&sm3=12&sm3=-1&ss3=-1&ss3=-1&hs3=10&lk=5&ul=6&cw=[x]",
            a => a.setParties(Done, 0, 1, 5, Forms(), [5, -1], [6], "[x]", false)),
        ("/subjugation/parties m0=5&sm0=-1&sm0=-1&sm0=-1&sm0=-1&ss0=-1&ss0=-1&hs0=0", a => a.setParties(Done, 0, -1, -1, [Forms()[0]], null, null, "", true)),
        ("/tutorial?tid=6", a => InTutorial(() => a.setParties(Done, 0, 1, 5, Forms(), [5], null, "[x]", false))),
        ("/tower/parties?tpt=1&tidx=5 m1=-1", a => { tower.player = new(); a.setTowerParties(Done, [new(), new()], null, null, null, 1, 5); }),
        ("/user/helpers?h=0&hs=42", a => a.SetOwnHelper(Done, [new(-1, 42)])),
        ("/user/helpers?h=5&h=0&hs=6&hs=0", a => a.SetOwnHelper(Done, [new(5, 6), null])),
        ("/user/helpers?h=0&hs=0", a => a.SetOwnHelper(Done, null)),

        // Card box and shops
        ("/card/sell c=5&c=6", a => a.sellCard(Done, [5, -1, 6])),
        ("""/card/sell c=6&c=20&c=21&wim={"70":3}&im={"71":2,"72":1}""", a => a.sellCard(Done, Chosen())),
        ("/card/extends c=2&t=stone&ii=0", a => a.extendCardBox(Done, USE_STONE, 9, 2)),
        ("/card/extends c=2&t=item&ii=9", a => a.extendCardBox(Done, USE_ITEM, 9, 2)),
        ("/user/weapons?i=5&n=2", a => a.changeCurrentWeapon(Done, 5, 2)),
        ("/user/card_lock lk=5&ul=6", a => a.changeCardLockState(Done, [0, 5, -1], [6])),
        ("/card/weapon_lock?cidx=5&locked=1", a => a.changeWeaponLockState(Done, 5, 1)),
        ("/item/use?item=3&prm=50", a => a.useItem(Done, 3, 50)),
        ("/shop/purchase?os=android", a => a.checkStoneList(Done)),
        ("/shop/list?os=android", a => { shop.validtime = Now; a.checkShopItem(Done); }),
        ("/shop/buy?g=3&c=2", a => a.purchaseShopItem(Done, 3, 2)),
        ("/destiny_shop/buy?tab_id=0&pid=1&type=a%26b&id=2&val=3&price=4&buy_cnt=5", a => a.ExchangeDestinyShopItem(Done, new() { pID = 1, type = "a&b", id = 2, val = 3, price = 4 }, 5)),
        ("/mopup/list", a => a.getExchangeShopData(null)),
        ("/medal/data", a => a.getMedalHuntShopData(null)),
        ("/purchase/trial?trial_id=a%2Fb", a => a.PurchaseVipLoginBonusTrial(Done, "a/b")),
        ("/purchase/ios tid=t&receipt=r", a => a.stonePurchase(Done, false, "t", "r", "s")),
        ("/purchase/android_gpbl data=r&sig=s&gpbl_ver=7.0.0", a => a.stonePurchase(Done, true, "t", "r", "s")),
        ("/user/verify_age?birth_year=2000&birth_month=1", a => a.setBirthday(Done, "2000", "1")),

        // Friends and presents
        ("/friend/accept?fid=8", a => a.friendCommand(Done, FRIEND_OPERATION.ACCEPT, 8)),
        ("/friend/remove_offer?fid=4&fid=9", a => a.friendRemoveOffer(Done, [4, 9])),
        ("/friend/list", a => a.getFriendList(Done, true)),
        ("/friend/uzu_help", a => a.getUzuFriendList(Done, true)),
        ("/friend/tower_help", a => a.getTowerFriendList(Done, false)),
        ("/friend/offer?fid=8", a => a.friendOfferAfterBattle(Done, 8)),
        ("/friend/offered_cnt", a => a.friendOfferedCount(Done)),
        ("/friend/offered", a => a.getFriendOfferedList(Done)),
        ("/friend/search?oid=a%26b", a => a.searchFriend((_, _) => { }, "a&b")),
        ("/friend/friend_lock lk=8&ul=9", a => a.changeFriendLockState(Done, [8, 0], [9])),
        ("/present/list", a => a.getPresentList(Done)),
        ("/present/recv?p=3&p=4", a => a.receivePresent(Done, [3, 4])),
        ("/present/serial?campaign=a&code=b", a => a.sendSerialCode(Done, "a", "b")),
        ("/user/incentive?type=review", a => a.getIncentive(Done, "review")),

        // Stories
        ("/uzu/opening?uzid=1", a => a.getUzuOpening((_, _) => { }, 1)),
        ("/tmp", a => a.refreshTmpData(Done)),
        ("/event/data", a => a.updateCoverData(Done)),
        ("/event/prologue", a => a.getCoverPrologue((_, _, _, _) => { })),
        ("/event/opening", a => a.getCoverOpeninng((_, _, _, _) => { })),
        ("/event/ending_drama?id=4", a => a.getCoverDrama((_, _) => { }, 4, 2)),
        ("/event/?id=4", a => a.getCoverDrama((_, _) => { }, 4, 3)),
        ("/spdrama/get_drama?dramaid=4", a => a.getSpDramaData((_, _, _, _) => { }, 4, false)),
        ("/spdrama/get_book_drama?dramaid=4", a => a.getSpDramaData((_, _, _, _) => { }, 4, true)),
        ("/user/book", a => a.getUserPlayedProgress(Done)),
        ("/data/banner", a => a.getEventBanner(Done)),

        // Account
        ("/user/get_account", a => a.getTransAccount(Done)),
        ("/user/get_coordination_account", a => a.getPlatformLinkAccount(Done)),
        ("/user/set_password pass=p", a => a.setTransPassword(Done, "p")),
        ("/user/set_coordination_password pass=p", a => a.setPlatformLinkPassword(Done, "p")),
        ("/user/takeover uuid=me&account=t&pass=p", a => a.transAccount((_, _) => { }, "t", "p")),
        ("/user/remove_user_account uuid=ANDme&account=t&pass=p", a => a.deleteAccount((_, _) => { }, "t", "p")),
        ("/user/coordination_check uuid=me", a => a.PlatformLinkDataCheck((_, _, _, _) => { })),

        // Mentoring
        ("/teacher/toggle_acceptance?accept=1&only_friend=0", a => a.teacherToggleAcceptance(Done, 1, 0)),
        ("/teacher/reset_from_teacher?did=8", a => a.teacherResetFromTeacher(Done, 8)),
        ("/teacher/reset_from_disciple", a => a.teacherResetFromStudent(Done)),
        ("/teacher/rewards_daily_achievement present=x", a => a.teacherRewardsDailyAchievement(Done, "x")),
        ("/teacher/candidate_list?limit=5", a => a.teacherCandidateList(Done, 5)),
        ("/teacher/apply?tid=8", a => a.teacherApply(Done, 8)),
        ("/teacher/cheer_by_disciple", a => a.teacherCheerByDisciple(Done)),
        ("/teacher/thanks_achievement?lv=20", a => a.teacherThanksAchievement(Done, 20)),
        ("/teacher/thanks_graduate?friend=1", a => a.teacherThanksGraduate(Done, true)),
        ("/teacher/confirm_disciple", a => a.teacherConfirmDisciple(Done)),

        // Casino
        ("/exchange?kind=casino_shop&type=item&id=15&val=3&price=300&shop_id=3", a => a.exchangeCasinoCoin(Done, 3)),
        ("/casino/racetable?tournament_id=1", a => a.getCasinoRacerData(null, 1)),
        ("/casino/raceentry?race_id=1 bet_info={}", a => a.entryCasinoRacer(null, 1, "{}")),
        ("/casino/raceresult?race_id=1", a => a.finishCasinoRace(null, 1)),
        ("/casino/raceresult", a => a.casinoRaceResult()),
        ("/casino/raceselect", a => a.getCasinoRaceList(Done)),
        ("/casino/raceentry lane_num=1&lane_num=2&race_bets=10&race_bets=20", a => a.casinoRaceEntry(Done, [1, 2], [10, 20])),
        ("/casino/entry_hal?deck_id=1&stage=2", a => a.entryCasinoHighAndLow(Done, 1, 2)),
        ("/casino/start_hal?deck_id=1&stage=2&high=1", a => a.startCasinoHighAndLow(Done, 1, 2, 1)),
        ("/casino/end_hal?deck_id=1&stage=2", a => a.endCasinoHighAndLow(Done, 1, 2)),
        ("/casino/roulette", a => a.startCasinoRoulette(Done)),

        // The player's room
        ("/interior_shop/buy?tab_id=1&pid=2&gid=3&id=4&price=5&buy_cnt=1", a => a.ExchangeInteriorShopItem(Done, new() { tab_id = 1, pid = 2, group_id = 3, id = 4, price = 5 }, 1)),
        ("/interior/reset_interior_allocation rid=1", a => a.ResetHeadquartersInterior(Done, 1)),
        ("/interior/set_interior_allocation rid=1&data={}", a => a.SetHeadquartersInterior(Done, 1, "{}")),
        ("/interior/set_interior_allocation rid=1", a => a.SetHeadquartersInterior(Done, 1, "")),
        ("/interior/get_interior_allocation", a => a.GetHeadquartersInterior(Done)),
        ("/head_quarter/receive_daily_item", a => a.ReceiveHeadquartersDailyItem((_, _) => { })),
        ("/interior/open_room rid=2", a => a.OpenCustomRoom(Done, 2)),
        ("/interior/room_namecheck name=A&B", a => a.CheckCustomRoomName(Done, "A&B")),
        ("/head_quarter/get_home", a => a.GetHeadquartersUserData(Done)),
        ("/head_quarter/set_item_beloved_state?cid=10&ii=3001&c=2", a => a.SetHeadquartersItemBelovedState(Done, 10, 3001, 2)),
        ("/head_quarter/set_direct_beloved_state?cid=10", a => a.SetHeadquartersDirectBelovedState(Done, 10)),
        ("/interior_shop/open_chara_interior_all?cid=10", a => a.ExchangeGroupExpansionRewardItem(Done, 10, true, "none")),
        ("/interior_shop/open_chara_interior?cid=10&t=Figure1", a => a.ExchangeGroupExpansionRewardItem(Done, 10, false, "Figure1")),
    ];

    /// <summary>What the game may ask a server, as in "/path?query form".</summary>
    internal static IEnumerable<string> AllSent => Calls.Select(static call => call.Sent);

    /// <summary>
    /// Sets up what the rows need in common, then makes each call and reads back the request it
    /// caused. Mismatches are gathered and compared at the end, so a single run names all wrong
    /// rows instead of stopping at the first.
    /// </summary>
    [Fact]
    public void Every_operation_sends_exactly_what_the_server_expects()
    {
        // These two cards of the material 70 are used up before the uncarded stock. Chosen asks
        // for five: 20 and 21 are sent by their own numbers, and 5 - 2 = 3 remain, which alchemy
        // sends as wia=70 three times and selling as a count of 3 in wim. Composing names the rest
        // just once, as wi=70. The cards are added at the end, so the player's first card keeps
        // its place.
        user.player!.card = [.. user.player.card!, Card(20, 70, CardType.WeaponEvolve), Card(21, 70, CardType.WeaponEvolve)];
        // The first card has the index 5, and its reserve holds the weapon 33. ExecSkinRemove for
        // card 5 and place 0 sends wi=33 from here; with place -1 it sends neither wn nor wi.
        user.player.card[0].weaponReserve = [new() { weaponid = 33 }];
        // Conquest calls without an id parameter, such as conquestCheck and conquestProceed, read
        // it from here and send jid=3.
        conquest.data = new() { subjugation_id = 3 };
        // Prepare, withdraw and the battle result have no parameter for the base and send this one
        // as bid=2.
        conquest.execCurrent = new() { base_id = 2 };
        // The event list has an entry with the same id 3, whose end is the largest int and so
        // isn't past when the test runs.
        gameinfo.subjugation = [new() { subjugation_id = 3, event_end = int.MaxValue }];

        // No frame passes, so no answer changes the state for the next call.
        var wrong = new List<string>();
        // The order of the rows matters, because nothing is reset between them. The v4 entry, for
        // example, leaves offeredCount behind and the row after it an empty helper list, so a row
        // that is moved or inserted can change the text of others.
        foreach (var (expected, call) in Calls)
        {
            call(Accessor);
            // Take waits up to ten seconds and then returns "no call", so an operation that sends
            // nothing is reported like a wrong one. The UUID is replaced by "me" to let the table
            // do without its value; the account removal puts AND directly in front of it, hence
            // ANDme. The var pattern always matches and only names the text for the comparison and
            // the message.
            if (Server.Take().Replace(UUID!, "me") is var sent && sent != expected)
                wrong.Add($"{sent}\n  in place of {expected}");
        }
        Assert.Equal("", string.Join('\n', wrong));
        // The loop takes one request per row. If a row sent two, the second would be taken for
        // that of the next row and shift all that follow, and one would be left over here. This
        // finds it even when the last row is the cause.
        Assert.Equal(0, Server.Waiting);
    }

    /// <summary>
    /// Chooses the entry path through the selected digest: v3 leads to /quest/v3_entry, qversion 4
    /// to /quest/v4_entry, and no digest to /quest/entry. At a step of the tutorial the same call
    /// goes to /tutorial/entry.
    /// </summary>
    static void Enter(DataAccessor accessor, QuestDigest? selected)
    {
        // Must come before questEntry, which gets no digest as an argument. Null also wipes what
        // an earlier row had selected.
        clientData.selectedQuestDigest = selected;
        // These fixed arguments appear in the quest entries as type=3, qid=30, fid=-1, htype=3 and
        // pt=2; the tutorial's entry sends only the last of them, beside its step.
        accessor.questEntry(Done, QuestType.Other, 30, -1, Stranger, 2);
    }

    /// <summary>
    /// Runs a call as a player at step 6 of the tutorial, where composing and saving formations
    /// send only /tutorial?tid=6, whatever their arguments are.
    /// </summary>
    static void InTutorial(Action call)
    {
        user.player!.tutorial = 6;
        call();
        // Without the way back to 257 the later rows would count as tutorial steps too: the first
        // use of InTutorial stands before the plain execCompose rows, which expect /card/compose.
        user.player.tutorial = 257;
    }

    /// <summary>
    /// Reports a won battle with a value in every argument, so each row shows which of them its
    /// path carries. The quest result sends b and f as bl and blf; the other modes leave them out.
    /// </summary>
    static void Win(DataAccessor accessor, BattleMode mode)
    {
        // The state has to be in place first, since battleResult takes the mode and the counters
        // from the battle store and not from its arguments.
        PrepareResult(mode);
        // In the text the time is time=1.50, the two flags are d=1 and s=0, 900 is bt and w is
        // wvt. Of the list [0, 3] only the 3 is sent, as mtr=3, and only by the quest result.
        accessor.battleResult((_, _) => { }, BattleResult.WIN, "1.50", true, false, "m", 900, "b", "f", [0, 3], "i", "w");
    }

    /// <summary>
    /// Reports a lost battle through the shorter overload, which has neither time nor flags. The
    /// quest result then lacks time, d and s, while the speed run sends time=0.0. The empty strings
    /// are left out, so no bl, blf or wvt appears.
    /// </summary>
    static void Lose(DataAccessor accessor, BattleMode mode)
    {
        PrepareResult(mode);
        accessor.battleResult((_, _) => { }, BattleResult.LOSE, "m", 900, "", "", [0, 3], "i", "");
    }

    /// <summary>
    /// Puts the same numbers into the battle store for every mode, so the rows differ by what their
    /// path picks: tryCount 2 is cc=2, raidDamage 70 is damage=70, and BattleWave 4 is wn=4 for
    /// quests. Conquest, tower and speed run send the wave as wc instead, 4 after a win and 3 after
    /// a loss.
    /// </summary>
    static void PrepareResult(BattleMode mode)
    {
        // With no digest selected the quest result reports qid=0, regardless of the quest that an
        // earlier row has entered.
        clientData.selectedQuestDigest = null;
        // The mode decides where the result goes; DuelGate shares /quest/result with Quest. start
        // comes before the assignments below, so they are the last to write these fields.
        battle.start(mode);
        (battle.tryCount, battle.waveMax, battle.BattleWave, battle.BattleDS, battle.UseVeylornSkill, battle.raidDamage) = (2, 0, 4, 1, 1, 70);
        // Each entry becomes a field of its own, t=2&t=5, and only the raid and new_raid results
        // have them.
        battle.treasureOwnerIndex = [2, 5];
        // The two new_raid results take their bid=6 from this static field; the plain raid sends
        // bid=0.
        BattleManager.BattleNewRaidBossID = 6;
    }

    /// <summary>A card, a weapon and two other materials.</summary>
    static PanelArcanaBox.SelectedArcana[] Chosen() =>
    [
        new(new(Card(6, 11)), 1),
        new(new(new ArcanaItem(70, 9, CardType.WeaponEvolve)), 5),
        new(new(new ArcanaItem(71, 9, CardType.CharaReinforce)), 2),
        new(new(new ArcanaItem(72, 9, CardType.WeaponReinforce)), 1),
    ];

    /// <summary>
    /// Four formations, one for each case in the row for /user/parties. The first is sent as m0=5
    /// with its empty places cut off, but with all its support places. The second and third have no
    /// leader and shrink to m1=-1 and m2=-1, so the 5 in the third's subForm is not sent. In the
    /// fourth the gap is closed, m3=5&amp;m3=6 and s3=7, while supMainForm keeps its places, so the
    /// 12 stays third; heroForm becomes hs3=10.
    /// </summary>
    static PartyForm[] Forms() =>
    [
        new() { mainForm = [5, -1, -1, -1] },
        new(),
        new() { subForm = [5, -1] },
        new() { mainForm = [5, -1, 6, -1], subForm = [-1, 7], supMainForm = [-1, -1, 12, -1], heroForm = 10 },
    ];
}
