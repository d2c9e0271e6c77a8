/*
 * Brings up messages, effects and marks that are hard to reach by playing, by handing the windows
 * their data directly. Message, Explanation and Supporter cover the windows that differ only in
 * text, template or side; the others are built in place. Where a window shows pictures or reads a
 * limit, ListPictures or the config is set before it is brought in.
 */
using Veylorn.Engine;
using static Veylorn.PanelCommonDialog;

namespace Veylorn.Desktop;

// What needs bad luck, weeks of play or rows that the sample world lacks.
static partial class Gallery
{
    /// <summary>
    /// For rare-buffs the range ..^1 leaves out the highest PlayerBuffType, since GetValues sorts
    /// by value, and gives each of the others a value of 5.
    /// </summary>
    static readonly Exhibit[] Rare =
    [
        Message("rare-whetting-failed", (d, close) => d.SetCommonDialog(close, TitleType.Prefab, ComposeFailedTitlePrefab, "武器的強化失敗", true, false)),
        Message("rare-no-rune", (d, close) => d.SetCommonDialog(close, TitleType.Prefab, GetFailedTitlePrefab, "未能獲得刻印", true, false)),
        Message("rare-paused", (d, close) => d.SetCommonDialog(close, TitleType.Prefab, PauseTitlePrefab, "", true, false)),
        Explanation("rare-mira-help", "Common/Ver3/Panel_MiraEpisodeOpenDialog"),
        Explanation("rare-tower-closed", "Tutorial/Panel_Tut_DialogTowerWhat"),
        Supporter("rare-supporter-result", PanelSupAbiEffect.Type.RightDialogAnchorOff),
        Supporter("rare-supporter-search", PanelSupAbiEffect.Type.LeftDialogAnchorOn),
        new("rare-several-items", root =>
        {
            // Asks for the multiple form, because InitEffect below is given a list of two items
            // rather than a single one.
            var effect = PanelGetItem.Create(root, PanelGetItem.Type.Get1, isMultiple: true)!;
            effect.InitEffect([Got(TreasureKind.item, (int)ItemCode.COST_UP_SILVER_01, 1), Got(TreasureKind.item, (int)ItemCode.COST_UP_GOLD_01, 1)], "2件的過關獎勵已送至禮物箱！");
            effect.SetEffect();
        }) { Moments = [50] },
        new("rare-souls-overflow", root =>
        {
            var dialog = NewRaidDailySoulAcceptDialog.Create(root)!;
            // The limit is shared config, set before BringIn shows the 27 souls, which are 3 short
            // of it.
            DataManager.config.new_raid_soul_max = 30;
            dialog.BringIn(new() { soul = 27 }, _ => { });
        }),
        new("rare-boss-found", root =>
        {
            // The list of pictures has to be known before the effect goes looking for the boss's.
            ListPictures();
            var effect = Make<PanelRaidBossEffect>("NetEvent/Raid/Ver3/Panel_RaidBoss_start_02", root);
            effect.Initialize(90101, 12, root, "", isRaidArea: false);
            effect.StartEffect();
        }) { Moments = [60] },
        new("rare-random-box", root =>
        {
            // Seven items whose val equals their id; only item 7 is marked rare, so one rare row
            // can be compared with six plain ones.
            var box = new RandomDropBox { item_list = [.. new[] { 7, 10, 1, 2, 45, 13, 21 }.Select(id => new RandomDropBoxItem { type = TreasureKind.item, id = id, val = id, is_rare = id == 7 })] };
            Resources.Instantiate<DropItemDetailsDialog>(DropItemDetailsDialog.TemplatePath, root)!.Initialize(box, null, null, null);
        }),
        new("rare-open-sea", root =>
        {
            var window = Make<SubAreaWindow>("Map/Ver3/Town/Panel_OpenSeaAreaWindow", root);
            window.Initialize(root, null, [.. new[] { "晚到的大陸", "只有港口的大陸", "地圖背面的大陸" }.Select(title => new OpenSeaAreaInfo { title = title })], 1);
            // The callback uses the window itself, so closing it also removes it.
            window.BringIn(_ => window.Dismiss(true));
        }),
        new("rare-buffs", root => Make<PanelPlayerBuffInfo>("Map/Ver3/Panel_PlayerBuffInfo", root)
            .BringIn(Enum.GetValues<PlayerBuffType>()[..^1].Select(type => new PlayerBuffData(type, 5)))),
        new("rare-marks", root =>
        {
            // Parent of the marks placed below. Each Place call makes a new empty object on it, so
            // a mark can be moved without touching the mark's own position.
            var pieces = OnPanel(root);
            Make<PanelHomeBeginnerButton>("Common/Ver3/Panel_HomeBeginnerButton", Place(-300, 140)).Initialize(root);
            Templates.Create("Map/Null_CapIcon", Place(-140, 120))!.GetBelow<Label>()!.Text = "30";
            Templates.Create("Map/Ver3/MapIcon/NewQuestIcon", Place(20, 140));
            Make<EventPop>("UI/EventPop", Place(260, 140)).SetMessage("合成活動舉辦中！");
            // This template is only an empty frame here: its texture is loaded and set by hand.
            Make<Picture>("StoryChart/PickupCharaIcon", Place(-300, -40)).Texture = Resources.Load<Texture>("Card_Icon/cha_2d_icon_01003");
            var timer = Make<TimerCountdown>("Common/TimerCountdown", Place(100, -40));
            timer.Initialize(() => { });
            // SetTimer takes a point in time, not a length, hence the server's time plus 3725. It
            // comes after Initialize and before Play, so the countdown starts with its target
            // known.
            timer.SetTimer(DataManager.getServerTime() + 3725);
            timer.Play();
            // The texture manager goes on the root, while the icon itself stands on its Place.
            Make<QuestDigestItem>("Map/QuestIcon", Place(-120, -40)).Initialize(root.Add<MapTextureManager>(), "", isActive: true, 2, 3, isCollabo: true);

            SceneObject Place(float x, float y) => new("Place", pieces) { LocalPosition = new(x, y, 0) };
        }),
    ];

    /// <summary>
    /// For tutorial dialogs that differ only in their template. The pictures are listed first, and
    /// the dialog removes itself when closed.
    /// </summary>
    static Exhibit Explanation(string name, string template) => new(name, root =>
    {
        ListPictures();
        var dialog = Make<PanelCommonTutorialDialog>(template, root);
        dialog.Initialize(root);
        dialog.BringIn(_ => dialog.Dismiss(true));
    });
}
