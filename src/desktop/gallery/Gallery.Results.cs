/*
 * Shows what follows a battle or an upgrade: level-ups, new powers, growing fondness, items got
 * and ranks gained. Small builders (LevelUp, Fonder, Supporter) load the rows they need and return
 * an exhibit with default Moments, which the table can replace using with. ListPictures, which
 * other exhibits also call, reports the known pictures to the file manager, grouped by folder; its
 * Distinct is needed because a repeated name would make ToDictionary throw.
 */
using Veylorn.Art;
using Veylorn.Engine;

namespace Veylorn.Desktop;

static partial class Gallery
{
    /// <summary>
    /// The first two cases differ in what grows: level-up goes from lv 39 to 41 under the same
    /// maxlv, limit-break stays at lv 50 while maxlv goes from 50 to 55. The third also passes a
    /// quest, so it gets later Moments and is tapped onwards.
    /// </summary>
    static readonly Exhibit[] Results =
    [
        LevelUp("level-up", new() { lv = 39, maxlv = 50, hp = 4210, atk = 2875 }, new() { lv = 41, maxlv = 50, hp = 4388, atk = 2990 }),
        LevelUp("limit-break", new() { lv = 50, maxlv = 50, hp = 5020, atk = 3310 }, new() { lv = 50, maxlv = 55, hp = 5220, atk = 3410 }),
        LevelUp("level-up-steps", new() { lv = 39, maxlv = 50, hp = 4210, atk = 2875 }, new() { lv = 40, maxlv = 50, hp = 4300, atk = 2930 }, new() { area_id = 1, place_id = 1 }) with
            { Moments = [40, 100, 140, 200], IsTapped = true },
        new("raid-time-up", root => Make<PanelCoopRaidTimeUp>("NetEvent/CoopRaid/Panel_CoopRaidTimeUp", root)),
        Supporter("supporter-ability", PanelSupAbiEffect.Type.RightDialogAnchorOn),
        new("rank-up", root => Make<PanelLvUpUser>("Common/Ver3/Panel_LvUpUser", root).SetLevelUpInfo(new()
        {
            prevLv = 29, nowLv = 30, prevCost = 60, nowCost = 62, prevStamina = 45, nowStamina = 46, prevFriendMax = 30, nowFriendMax = 31,
        })) { Moments = [15, 70] },
        new("powers-up", root =>
        {
            ListPictures();
            // The table is loaded before the panel is made. Its six req_inkid entries match the
            // six places in the arrays below.
            DataManager.groupExpansion.FromJSONDictionary(SampleWorld.Read(
                """{"group_expansion":[],"req_inkid":{"0":2001,"1":2002,"2":2003,"3":2004,"4":2005,"5":2006}}"""));
            Make<PanelLvUpGroupExpansion>("Biographies/Panel_LvUpGroupExpansion", root)
                .SetGroupExpansionLvUp(7017, [0, 3, 5, 9, 2, 7], [1, 5, 5, 9, 4, 9], [9, 9, 9, 9, 9, 9]);
        }) { Moments = [12, 60] },
        Fonder("fonder", 8, 13) with { Moments = [20, 170] },
        Fonder("much-fonder", 98, 100) with { Moments = [24, 94, 100, 106, 112, 125] },
        new("event-item", root =>
        {
            var info = new PanelEventItemGotDialog.CreationInfo { IconBundlePath = "Item", IconBundleName = "Main_Icon01_2003_01" };
            // The text is set on the info before Create, which takes everything the dialog shows
            // from it.
            info.SetItemText("星之墨水", 3, 12);
            PanelEventItemGotDialog.Create(root, info);
        }),
        new("event-cut-in", root =>
        {
            var info = new PanelEventItemGotCutIn.CreationInfo { IconBundlePath = "Item", IconBundleName = "Main_Icon01_2003_01" };
            info.SetItemText("星之墨水");
            // The cut-in takes its number in a call of its own, where the dialog above takes it
            // along with the text.
            info.SetItemNumText(1200);
            PanelEventItemGotCutIn.Create(root, info);
        }) { Moments = [5, 20] },
        new("secret-quest", root => Make<PanelSecretQuestOpenDialog>("Common/Ver3/Panel_SecretQuestOpenDialog", root, (d, _) =>
            d.CreateDialog(_ => d.Dismiss(true), "秘密任務出現！", "在世界的某處，出現了秘密任務。\n\n快去尋找吧！"))),
        new("mira-episode", root => Make<PanelMiraEpisodeDialog>("Common/Ver3/Panel_MiraEpisodeDialog", root, (d, close) =>
        {
            // Both buttons get the same close action, which destroys the dialog, and both are set
            // before Initialize.
            d.SetOkButtonCallback(close);
            d.SetMiraButtonCallback(close);
            d.Initialize();
        })),
        new("runes-open", root => Make<PanelRuneReleaseDialog>("Common/Ver3/Panel_RuneReleaseDialog", root, (d, close) => d.BringIn(close, null))),
        new("cards-sold", root => Make<PanelGetRingDialog>("Common/Panel_GetRingDialog", root, (d, _) => d.CreateDialog(_ => d.Dismiss(), 128000, 12, 0, 3))),
        new("headquarters-rank", root =>
        {
            // This is the shared home, so its level, points and rewards are written before SetInfo
            // is called. The level is already the new one, 5, while SetInfo is given 4.
            var home = DataManager.headquarters.home;
            (home.lv, home.diff_beloved_pt, home.daily_coin_num) = (5, 1, 30);
            // The second entry is left empty, to go with the first, which holds five stones.
            home.rankup_reward = [new() { reward = new() { type = (int)TreasureKind.stone, val = 5 } }, new()];
            Make<PanelHeadquartersRankUp>("Headquarters/Interior/Panel_Headquarters_RankUp", root, (d, _) => d.SetInfo(4, 20));
        }) { Moments = [70] },
    ];

    /// <summary>For windows that leave their closing to the screen.</summary>
    static void Make<T>(string path, SceneObject root, Action<T, Action> open) where T : Component
    {
        var made = Make<T>(path, root);
        // The second argument destroys just this object. A window that can dismiss itself may
        // ignore it, as several above do.
        open(made, made.Object.Destroy);
    }

    /// <summary>
    /// The type picks the side and anchoring; text and Moments are the same for all. The ability is
    /// given directly, so no table has to be loaded.
    /// </summary>
    static Exhibit Supporter(string name, PanelSupAbiEffect.Type type) => new(name, root =>
    {
        var effect = PanelSupAbiEffect.Create(root, type)!;
        // The verbatim string keeps \n as two characters, the same form that LevelUp's table
        // gives.
        effect.InitSupAbiEffect(new() { name = "星光的加護", text = @"戰鬥開始時，支援對象的\n攻擊力提升20%，\n並回復少量的HP。" });
        effect.SetEffectIn();
    }) { Moments = [18, 60] };

    /// <summary>
    /// Takes the old level first and the new one second, so 8, 13 means a rise from 8 to 13.
    /// </summary>
    static Exhibit Fonder(string name, int prevLv, int nowLv) => new(name, root =>
    {
        // Loads a single character. Its cid must stay the same as the 7017 passed to Initilize and
        // the one in the picture's name.
        DataManager.chara.FromJSONDictionary(SampleWorld.Read("""{"charainfo":[{"cid":7017,"name":"米菈"}]}"""));
        var show = root.Add<Stepper>();
        // Here the new level comes before the old, the reverse of this method's own parameters.
        // Both are ints, so the compiler would not notice a swap.
        show.Show.Initilize(root, 7017, nowLv, prevLv, Resources.Load<Texture>("Trimmed_Whole/cha_2d_whole_07017"), root, bgEnable: true);
    });

    /// <summary>Moves on what its owner has to move.</summary>
    sealed class Stepper : Component
    {
        /// <summary>
        /// Not a component put on an object but a plain field, so it moves only when OnFrame passes
        /// the frame on.
        /// </summary>
        public readonly PanelLvUpBelovedCtrl Show = new();
        protected override void OnFrame() => Show.Update();
    }

    /// <summary>What the server would say of the pictures that there are.</summary>
    static void ListPictures() => DataManager.file.processServerBundleFileList(new()
    {
        ["files"] = Shelf.Pictures.Concat(
        [
            ("Trimmed_Whole", "cha_2d_whole_07017"), ("Trimmed_WholeLong", "cha_2d_wholeLong_07017"), ("MopUp", "Point01_01"), ("MopUp", "Point02_01"),
        ]).Distinct().GroupBy(picture => picture.Item1)
            .ToDictionary(folder => folder.Key, folder => (object?)folder.ToDictionary(picture => picture.Item2 + ".bdl", _ => (object?)"")),
    }, "gallery");

    /// <summary>
    /// Takes the states before and after, and a quest only where one was opened; left out, it is
    /// null.
    /// </summary>
    static Exhibit LevelUp(string name, CharaLvInfo prev, CharaLvInfo now, QuestDigest? quest = null) => new(name, root =>
    {
        // Replaces the whole player, not just the level, so cards that the sample player owned are
        // gone from DataManager afterwards.
        DataManager.user.player = new() { lv = 30 };
        // The value of sup1 points to ability_id 1 in the next table, so the two must change
        // together.
        DataManager.chara.FromJSONDictionary(SampleWorld.Read("""{"charainfo":[{"cid":7017,"name":"米菈","sup1":1}]}"""));
        // In a raw string \\n stays as written, and JSON then reads it as a backslash and an n,
        // not as a line break.
        DataManager.superterAbility.FromJSONDictionary(SampleWorld.Read("""{"supporterskill":[{"ability_id":1,"name":"星光的加護","text":"戰鬥開始時，支援對象的\\n攻擊力提升20%，\\n並回復少量的HP。"}]}"""));
        Make<PanelLvUpChara>("Common/Ver3/Panel_LvUpChara", root).SetLevelUpInfo(new()
        {
            prev = prev, now = now, charaID = 7017, charaTex = Resources.Load<Texture>("Trimmed_Whole/cha_2d_whole_07017"), newOpenedQuest = quest,
        });
    }) { Moments = [12, 24, 70] };
}
