/*
 * Draws the mop-up's banner for several layouts, skipping the optional parts that a prefab lacks.
 * Initialize sets what stays fixed and forgets the last total. OnFrame then reads the mop-up's
 * state anew, sets the marks, and calls ShowPoints only when the total has changed. A tap on the
 * banner is passed to the owner, while the exchange shop's button changes the scene itself.
 */
using static Veylorn.CoverTexts;

namespace Veylorn;

/// <summary>The banner of the mop-up. The large one also counts the points and shows the next reward.</summary>
public sealed class PanelMopUpBanner : Component
{
    [Ui] Label _labelEventName;
    [Ui] Button _button;
    [Ui(Optional = true)] SceneObject? _nullRush, _nullActive, _nullInactive, _nullPrologue;
    [Ui(Optional = true)] HomeBannerBase? _homeBannerBase;
    [Ui(Optional = true)] Label? _labelPoint;
    [Ui(Optional = true)] MopUpPointItem[]? _pointItems;
    [Ui(Optional = true)] MopUpNextRewardItem? _nextRewardItem;

    SceneObject? _owner;
    long? _total;

    /// <summary>A rush is marked only once its cut-in has announced it.</summary>
    public static bool IsRushShown => DataManager.cover is { rush.validcnt: >= 1 } state && !state.hasRushEffect();

    /// <param name="isMopUp">It stands within the event's own panel.</param>
    public void Initialize(SceneObject owner, CardResourceManager? texManager, bool isMopUp)
    {
        (_owner, _total, _labelEventName.Text) = (owner, null, Name("掃討型活動"));
        _homeBannerBase?.Initialize(HomeBannerBase.BannerType.MopUp);
        _nextRewardItem?.Initialize(texManager);
        // Only a banner within the event's panel is locked, and only during the prologue. A
        // missing cover counts as no prologue.
        _button.IsEnabled = !isMopUp || DataManager.gameinfo.cover?.isPrologue() != true;
    }

    public void UpdateRush() => _nullRush?.Active = IsRushShown;

    protected override void OnFrame()
    {
        var (state, isPrologue) = (DataManager.cover, DataManager.gameinfo.cover?.isPrologue() == true);
        UpdateRush();
        // A playable event shows either the active or the prologue mark. One that is not playable
        // shows the inactive mark, and the prologue's too if that still applies.
        _nullActive?.Active = state.isPlayable && !isPrologue;
        _nullInactive?.Active = !state.isPlayable;
        _nullPrologue?.Active = isPrologue;
        // Initialize left _total null, so the first frame draws even a total of 0.
        if (_total != state.total_point)
            ShowPoints(state);
    }

    /// <summary>
    /// Item i shows the kind i + 1, so the first one shows kind 1. A missing icon becomes an empty
    /// name and missing points become 0. The kinds are redrawn together with the total, not on
    /// their own.
    /// </summary>
    void ShowPoints(daCover state)
    {
        _total = state.total_point;
        // A negative total is shown as 0, while _total keeps the raw number for the comparison in
        // OnFrame.
        _labelPoint?.Text = Points(Math.Max(state.total_point, 0));
        // The kind 0 is the total itself.
        foreach (var (i, item) in (_pointItems ?? []).Index())
            item.Initialize(DataManager.gameinfo.cover?.point_list?.GetIcon(i + 1, CoverPoint.IconSize.Size_S) ?? "", state.point?.GetPoint(i + 1) ?? 0);
    }

    void OnTouch() => _owner?.Send("OnTouchMopUpBanner");

    void OnTouchExchangeShop()
    {
        Sfx.Play("SE_FIX");
        SequenceManager.ChangeSequence("ExchangeShop", TransitionType.FadeWait);
    }
}
