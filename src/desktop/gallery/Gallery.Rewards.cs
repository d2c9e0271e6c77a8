/*
 * Fills one gallery table with reward displays: treasure boxes, a panel of many prizes, a titled
 * grid and loose icons. Each entry's lambda is handed a root object and builds its display there.
 * Got makes sample prizes, which mostly go to the components as arguments, but those of the
 * many-prize panel are put in the shared DataManager.reward store before the panel is initialized.
 * Moments are the frames at which Play takes its pictures, so they follow the animations.
 */
namespace Veylorn.Desktop;

static partial class Gallery
{
    static readonly Exhibit[] Rewards =
    [
        new("treasure-box", root =>
        {
            ItemDetail[] items =
            [
                Got(TreasureKind.item, (int)ItemCode.GOLD, 12500, TreasureType.Normal),
                Got(TreasureKind.stone, 0, 10, TreasureType.Silver),
                Got(TreasureKind.chara_rf, 30001, 3, TreasureType.Gold),
            ];
            for (var i = 0; i < items.Length; i++)
            {
                var box = Make<ItemTreasureBox>("Common/Panel_TreasureBox", root);
                // Three boxes stand around the root at x = -280, 0 and 280. Only the first one
                // brings a background, and the start values 0, 0.15 and 0.3 keep their animations
                // out of step.
                box.Object.LocalX = (i - 1) * 280;
                box.Initialize(items[i], setBG: i == 0, isUzu: false, rank: 0, isArcanaNameIndention: true);
                box.StartAnimation(i * 0.15f);
            }
        }) { Moments = [8, 33, 42, 50, 100] },
        new("treasure-vortex", root =>
        {
            var box = Make<ItemTreasureBox>("Common/Panel_TreasureBox", root);
            box.Initialize(Got(TreasureKind.item, (int)ItemCode.RING, 1, TreasureType.Gold), setBG: true, isUzu: true, rank: 1, isArcanaNameIndention: false);
            box.StartAnimation(0);
        }) { Moments = [90] },
        new("treasure-many", root =>
        {
            // Thirteen prizes: item ids 1 to 12 with counts 1, 4, 7 and so on up to 34, then one
            // card. The cast of i % 3 + 1 gives 2, 3, 1 in turn, so the items go round three
            // treasure types.
            DataManager.reward._itemDetailList =
            [
                .. Enumerable.Range(1, 12).Select(i => Got(TreasureKind.item, i, i * 3 - 2, (TreasureType)(i % 3 + 1))),
                Got(TreasureKind.card, 7015, 1, TreasureType.Gold),
            ];
            Make<PanelMultiTreasure>("Common/Panel_MultiTreasure", root).Initialize(isSpecial: false);
        }) { Moments = [45, 70, 160, 205, 300] },
        new("reward-grid", root =>
        {
            var box = Make<CommonRewardsBox>("Common/CommonRewardsBox", root);
            box.Initialize(box.Add<CardResourceManager>());
            box.SetRewards("達成獎勵", [Got(TreasureKind.card, 7017, 1), Got(TreasureKind.stone, 0, 5), Got(TreasureKind.item, 3, 12), Got(TreasureKind.honor_plate, 2, 1)], 3, 1);
        }),
        new("reward-icons", root =>
        {
            var cache = root.Add<CardResourceManager>();
            (TreasureKind Kind, int Id)[] rewards =
            [
                (TreasureKind.card, 7015), (TreasureKind.chara_rf, 30001), (TreasureKind.item, 10), (TreasureKind.item, 3005), (TreasureKind.item, 2003), (TreasureKind.stone, 0),
                (TreasureKind.event_point, 0), (TreasureKind.tower_point, 0), (TreasureKind.gold, 0), (TreasureKind.box, 0), (TreasureKind.honor_phrase, 1), (TreasureKind.honor_plate, 1),
            ];
            for (var i = 0; i < rewards.Length; i++)
            {
                var icon = CommonItemIconExtend.Create(root)!;
                // Six icons to a row, centred: x runs from -300 to 300, and the whole-number
                // division i / 6 puts the second row 130 lower. For i = 7 that is (-180, -70).
                icon.Object.LocalPosition = new((i % 6 - 2.5f) * 120, 60 - i / 6 * 130, 0);
                icon.Initialize(rewards[i].Kind, rewards[i].Id, i * 700 + 1, cleared: i == 2, cache, cache.GetDummyIconTex());
            }
            for (var i = 0; i < 3; i++)
            {
                var heart = FaverIcon.Create(root)!;
                heart.Object.LocalPosition = new((i - 1) * 120, -210, 0);
                heart.Initialize(root, new[] { 7, 240, 150000 }[i]);
            }
        }),
    ];

    static ItemDetail Got(TreasureKind kind, int id, int count, TreasureType box = TreasureType.Normal) => new() { type = kind, id = id, val = count, treasure = box };
}
