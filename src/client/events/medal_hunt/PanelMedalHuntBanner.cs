/*
 * Shows the player's medals and leads to the shop where they are exchanged. Create returns a
 * banner only if there is a current hunt, fills it through Initialize and resets the count-up
 * effect. The first OnFrame sets that effect up, and later frames advance it until it reports its
 * end. PointAdd is static and so shared by the banners; OnDisable must therefore tidy it up when a
 * count is cut short.
 */
namespace Veylorn;

/// <summary>The player's medals, counted up after a battle, and the way to their shop.</summary>
public sealed class PanelMedalHuntBanner : Component
{
    public enum BannerSize { Normal, Mini }

    const int MaxItemCountDigits = 9;

    public static readonly PointAddEffect<PanelMedalHuntBanner> PointAdd = new();

    [Ui] Picture _uiItemTexture;
    [Ui] Label _uiItemCountLabel, _addMedalLabel;
    [Ui(Optional = true)] Label? _uiHeaderLabel;
    [Ui] SceneObject _nullAddMedal;

    long _itemCount;
    bool _decided, _haveAddEffect, _isMedalEffectInit;

    /// <returns>Null while no hunt's shop is open.</returns>
    public static PanelMedalHuntBanner? Create(SceneObject parent, BannerSize size)
    {
        if (DataManager.medalHunt.GetCurrentMaster() is not { } hunt)
            return null;
        var banner = Resources.Instantiate<PanelMedalHuntBanner>(
            size == BannerSize.Mini ? "2D/Prefab/NetEvent/MedalHunt/Panel_MedalHuntMiniBanner" : "2D/Prefab/NetEvent/MedalHunt/Panel_MedalHuntBanner", parent);
        banner?.Initialize(hunt);
        PointAdd.reset();
        return banner;
    }

    /// <summary>
    /// The var pattern matches whatever the conversion gives and only names it, so the empty string
    /// is never the result. 5 March, 9:07 gives 03月05日 09:07 為止.
    /// </summary>
    public static string EndOfShop(MedalHuntMaster hunt) =>
        DataManager.getDateTime(hunt.dist_end) is var end ? $"{end.Month:D2}月{end.Day:D2}日 {end.Hour:D2}:{end.Minute:D2} 為止" : "";

    void Initialize(MedalHuntMaster hunt)
    {
        _itemCount = hunt.GetMedalCount();
        _uiItemCountLabel.Text = PointAddEffect<PanelMedalHuntBanner>.GetItemCountText(_itemCount, MaxItemCountDigits);
        // While the event is open the header names it; otherwise it gives the end of the exchange.
        _uiHeaderLabel?.Text = hunt.IsEventOpen() ? DataManager.medalHunt.GetEventName() + "獎牌狩獵開放中！" : EndOfShop(hunt) + "可交換";
        _uiItemTexture.LoadTextureFromBundle(daMedalHunt.MedalIconBundlePath, daMedalHunt.GetMedalIconBundleName(hunt.medal_id, daMedalHunt.MedalIconSize.Small), Object);
    }

    protected override void OnFrame()
    {
        // Done on the first frame and not in Initialize, because Create resets the effect after
        // Initialize. The count is thus set up once for each banner.
        if (!_isMedalEffectInit)
            (_isMedalEffectInit, _haveAddEffect) = (true, PointAdd.init(this, _addMedalLabel, _uiItemCountLabel, "", _itemCount, MaxItemCountDigits));
        // The count waits for the scene's transition to end, so the player sees it from its start.
        if (!_haveAddEffect || !SequenceManager.IsTransitionStateNone())
            return;
        // One result sets both the flag and the added medals' object: the first false hides the
        // object and stops further updates.
        _nullAddMedal.Active = _haveAddEffect = PointAdd.update(this, _uiItemCountLabel, "");
    }

    protected override void OnDisable()
    {
        // A count that has ended, or never began, leaves nothing to undo.
        if (!_haveAddEffect)
            return;
        // The effect outlives this banner, so its label, sound and state are settled here, and
        // _preBattleMedal is set to -1 last.
        PointAdd.SetEndMedal(this, _uiItemCountLabel);
        PointAdd.StopSE();
        PointAdd.reset();
        (PointAdd._preBattleMedal, _haveAddEffect, _nullAddMedal.Active) = (-1, false, false);
    }

    void OnTransitionButton()
    {
        if (_decided)
            return;
        // Never cleared, so one banner asks for the change of scene only once however often it is
        // tapped.
        _decided = true;
        Sfx.Play("SE_FIX");
        SequenceManager.ChangeSequence("MedalHuntShop", TransitionType.FadeWait);
    }
}
