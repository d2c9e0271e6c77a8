namespace Veylorn.Server;

/// <summary>What each path of the game does for a logged-in player.</summary>
public sealed class Routes(Accounts accounts)
{
    /// <summary>These only tell, so what they do to the player would be lost.</summary>
    static readonly Dictionary<string, Action<Call>> Readers = new()
    {
        ["/user/all_data"] = Records.AllData,
        ["/user/data"] = Records.Progress,
        ["/user/book"] = Records.Book,
        ["/data/banner"] = Records.Banners,
        ["/tmp"] = Records.Counters,
        ["/weapon/reset_rune"] = Records.Nothing,
        ["/quest/drama"] = QuestCalls.ReadDramas,
        ["/quest/skip"] = Records.Nothing,
        ["/present/list"] = Presents.List,
        ["/shop/list"] = Shop.List,
        ["/shop/purchase"] = Shop.ListProducts,
        ["/user/help"] = People.ListHelpers,
        ["/friend/list"] = People.ListFriends,
        ["/friend/search"] = People.Search,
        ["/friend/offered"] = People.ListOffers,
        ["/friend/offered_cnt"] = People.CountOffers,
    };

    readonly Dictionary<string, Action<Call>> _changes = new()
    {
        ["/user/set_flag"] = Profiles.SetFlags,
        ["/user/set_option"] = Profiles.SetOptions,
        ["/user/rename"] = Profiles.Rename,
        ["/user/recomment"] = Profiles.SetComment,
        ["/user/set_favorite_chara"] = Profiles.SetFavorite,
        ["/user/set_honor"] = Profiles.SetHonor,
        ["/user/verify_age"] = Profiles.SetBirthday,
        ["/user/get_account"] = accounts.GiveId,
        ["/user/set_password"] = accounts.SetPassword,

        ["/tutorial"] = Tutorial.Step,
        ["/tutorial/skip"] = Tutorial.Skip,
        ["/tutorial/entry"] = QuestCalls.EnterTutorial,

        ["/quest/entry"] = QuestCalls.Enter,
        ["/quest/v3_entry"] = QuestCalls.Enter,
        ["/quest/v4_entry"] = QuestCalls.Enter,
        ["/quest/result"] = QuestCalls.Finish,
        ["/quest/v3_result"] = QuestCalls.Finish,
        ["/quest/v4_result"] = QuestCalls.Finish,
        ["/quest/treasure"] = QuestCalls.TakeTreasure,
        ["/quest/set_history"] = QuestCalls.NoteHistory,
        ["/quest/set_favorite"] = QuestCalls.SetFavorites,
        ["/user/recover_ap"] = ActionPoints.Recover,
        ["/user/continue"] = ActionPoints.Continue,

        ["/user/parties"] = Parties.Save,
        ["/user/helpers"] = Parties.SaveHelpers,
        ["/user/weapons"] = Parties.ChooseWeapon,
        ["/user/card_lock"] = Parties.Lock,
        ["/card/weapon_lock"] = Parties.LockWeapon,
        ["/card/sell"] = Cards.Sell,
        ["/card/extends"] = Cards.MakeRoom,
        ["/card/compose"] = Cards.Grow,

        ["/gacha"] = Lottery.Draw,
        ["/present/recv"] = Presents.Receive,
        ["/mission/get_reward"] = Missions.TakeRewards,
        ["/shop/buy"] = Shop.Buy,

        ["/friend/offer"] = People.Offer,
        ["/friend/accept"] = People.Accept,
        ["/friend/release"] = People.Release,
        ["/friend/remove_offer"] = People.RefuseOffers,
        ["/friend/friend_lock"] = People.Lock,
    };

    /// <summary>What this world doesn't have, by the beginning of its paths: the events that never open, the shops without goods.</summary>
    static readonly (string Path, Result Refusal)[] Closed =
    [
        ("/user/incentive", Result.IncentiveFinished),
        ("/user/recover_bp", Result.FullSouls),
        ("/quest/apboost_recheck", Result.VipExpired),
        ("/raid/", Result.RaidEventFinished),
        ("/new_raid/", Result.NewRaidEventFinished),
        ("/subjugation/", Result.SubjugationEventFinished),
        ("/totalwar/", Result.TotalWarClosed),
        ("/uzu/", Result.UzuNotFound),
        ("/user/uzu_help", Result.UzuNotFound),
        ("/user/recover_uzu", Result.UzuNotFound),
        ("/friend/uzu_help", Result.UzuNotFound),
        ("/user/tower_help", Result.TowerClosed),
        ("/friend/tower_help", Result.TowerClosed),
        ("/user/sortie", Result.SortieClosed),
        ("/tower/", Result.TowerClosed),
        ("/ex_tower/", Result.TowerClosed),
        ("/sortie/", Result.SortieClosed),
        ("/speedrun/", Result.SpeedrunEnded),
        ("/event/", Result.CoverNotOpen),
        ("/explorer/", Result.SearchNotOpen),
        ("/teacher/", Result.TeacherNonExist),
        ("/head_quarter/", Result.RoomNotOpen),
        ("/interior_shop/", Result.InteriorShopNotOpen),
        ("/interior/", Result.RoomNotOpen),
        ("/mopup", Result.MopUpShopNotExist),
        ("/medal", Result.MedalShopNotExist),
        ("/exchange", Result.ExchangeFinished),
        ("/gacha/exchange", Result.ExchangeFinished),
        ("/token", Result.TokenNotOpen),
        ("/sbjtoken", Result.TokenNotOpen),
        ("/destiny_shop/", Result.ShopNotSell),
        ("/purchase/trial", Result.TrialNotAvailable),
        ("/purchase/", Result.PurchaseInvalidProduct),
        ("/weapon/compose", Result.AlchemyFinished),
        ("/weapon/skin", Result.SkinNotAllowed),
        ("/weapon/", Result.RuneNotExist),
        ("/expansion/", Result.ExpansionNotExist),
        ("/group_expansion/get_reward", Result.GroupRewardUnreached),
        ("/group_expansion/", Result.GroupExpansionUnreached),
        ("/beloved/", Result.FavorRewardUnreached),
        ("/item/use", Result.ItemCannotUse),
        ("/repeat_mission/", Result.MissionNotExist),
        ("/spdrama/", Result.DramaNotExist),
        ("/buff/", Result.BuffNotTargetQuest),
        ("/casino/race", Result.TournamentEnded),
        ("/casino/roulette", Result.RouletteInvalid),
        ("/casino/", Result.HighAndLowNotExist),
        ("/user/get_coordination_account", Result.PlatformInvalid),
        ("/user/set_coordination_password", Result.PlatformInvalid),
    ];

    /// <summary>Every path that works, for whoever wants to know.</summary>
    public IEnumerable<string> Paths => Readers.Keys.Concat(_changes.Keys);

    public Action<Call>? FindReader(string path) => Readers.GetValueOrDefault(path);

    public Action<Call> Find(string path) => _changes.GetValueOrDefault(path) ?? (_ => throw new Refusal(RefusalOf(path)));

    static Result RefusalOf(string path) =>
        Closed.Where(row => path.StartsWith(row.Path, StringComparison.Ordinal)).Select(row => row.Refusal).FirstOrDefault(Result.NotUsable);
}
