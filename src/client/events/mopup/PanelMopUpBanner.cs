/*
 * Draws the mop-up's banner, large or small, from one class: parts that a layout lacks are
 * optional and passed over. Initialize sets the name, the button and the icons of the point kinds,
 * and clears the last total. OnFrame sets the marks from the current state, and leaves the points
 * and the next reward to ShowPoints, which runs only for a new total. Taps go to the owner as a
 * message, except on the exchange shop's button, which changes the scene here.
 */
using static Veylorn.CoverTexts;

namespace Veylorn;

/// <summary>The banner of the mop-up. The large one also counts the points and shows the next reward.</summary>
public sealed class PanelMopUpBanner : Component
{
    [Ui] Label _labelEventName;
    [Ui] SceneObject _nullRush;
    [Ui] Button _button;
    [Ui(Optional = true)] SceneObject? _nullActive, _nullInactive, _nullPrologue, _nullNextReward;
    [Ui(Optional = true)] HomeBannerBase? _homeBannerBase;
    [Ui(Optional = true)] Label? _labelPoint, _rewardRestPt;
    [Ui(Optional = true)] CommonItemIcon? _commonItemIcon;
    [Ui(Optional = true)] Label[]? _labelKinds;
    [Ui(Optional = true)] Picture[]? _iconKinds;

    SceneObject? _owner;
    CardResourceManager? _texManager;
    long? _total;

    /// <param name="isMopUp">It stands within the event's own panel.</param>
    public void Initialize(SceneObject owner, CardResourceManager? texManager, bool isMopUp)
    {
        var cover = DataManager.gameinfo.cover;
        (_owner, _texManager, _total, _labelEventName.Text) = (owner, texManager, null, Name("掃討型活動"));
        _homeBannerBase?.Initialize(HomeBannerBase.BannerType.MopUp);
        // The button is off only within the event's own panel and during the prologue; elsewhere
        // it works throughout.
        _button.IsEnabled = !isMopUp || cover?.isPrologue() != true;
        // Icons are loaded once here, while their numbers follow in ShowPoints. Both count kinds
        // from 1, so index 0 in either array is kind 1 and the two arrays must keep the same
        // order.
        foreach (var (i, icon) in (_iconKinds ?? []).Index())
            icon.LoadTextureFromBundle("MopUp", cover?.point_list?.GetIcon(i + 1, CoverPoint.IconSize.Size_S) ?? "", Object);
    }

    protected override void OnFrame()
    {
        var (state, isPrologue) = (DataManager.cover, DataManager.gameinfo.cover?.isPrologue() == true);
        // The mark waits until hasRushEffect is false, even if the rush already counts as valid.
        _nullRush.Active = state.rush is { validcnt: >= 1 } && !state.hasRushEffect();
        _nullActive?.Active = state.isPlayable && !isPrologue;
        // Depends on isPlayable alone, so it can stand beside the prologue's mark, whereas the
        // active mark cannot.
        _nullInactive?.Active = !state.isPlayable;
        _nullPrologue?.Active = isPrologue;
        // Null after Initialize, hence different from any total, so the first frame fills in the
        // points.
        if (_total != state.total_point)
            ShowPoints(state);
    }

    void ShowPoints(daCover state)
    {
        _total = state.total_point;
        // The label never goes below 0, but the rest further down is reckoned from the raw total.
        _labelPoint?.Text = Points(Math.Max(state.total_point, 0));
        foreach (var (i, label) in (_labelKinds ?? []).Index())
            label.Text = Points(state.point?.GetPoint(i + 1) ?? 0);
        // With a next of 1000 and a total of 400 the reward is shown with 600 to go; once the
        // total reaches 1000 it is hidden.
        _nullNextReward?.Active = state.next >= 1 && state.next > state.total_point;
        _rewardRestPt?.Text = Points(state.next - state.total_point);
        // Only the first item of the reward gets an icon; an empty list leaves the former one in
        // place.
        if (state.next_reward?.item_list is [var first, ..])
            _commonItemIcon?.Initialize(first.type, first.id, _texManager, _texManager?.GetDummyIconTex(), false);
    }

    void OnTouch() => _owner?.Send("OnTouchMopUpBanner");

    void OnTouchExchangeShop()
    {
        SoundManager.GetSePlayer().PlaySE("SE_FIX");
        SequenceManager.ChangeSequence("ExchangeShop", TransitionType.FadeWait);
    }
}
