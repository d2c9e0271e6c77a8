/*
 * Plays the touching of a heart and the giving of a present as routines, and shows what they
 * earned. Both note the counters first, wait for the server or the item panel, and then let
 * FlyGains compare and send an effect to each gauge that rose. Effects in flight stay in a list,
 * which DialogPreProcess empties before it freezes the room; DialogPostProcess sets the room going
 * again.
 */
using System.Numerics;

namespace Veylorn;

// Hearts and presents, and what flies from them to the gauges.
public sealed partial class HeadquartersManager
{
    const float FlightSeconds = 1;

    readonly List<HeadquartersEffectMove> _effectMoveRoutines = [];
    HeadquartersItemPanel? _itemPanel;
    HeadquartersCharaItemActionManager? _charaItemActionManager;

    /// <summary>
    /// Read once before an action and once after it; the difference decides which effects fly.
    /// </summary>
    static (int Gauge, int Beloved) Counters => (DataManager.headquarters.home.universe_gauge, DataManager.charaFavorLv.GetTotalFavorLv());

    /// <summary>After a refusal it never ends: <paramref name="errorCallback"/> leads out of the room.</summary>
    public IEnumerator BelovedActionCharaRoutine(int index, Action errorCallback)
    {
        var cid = Charas.GetCid(index);
        // A negative id means nobody is at that index, and nothing has been blocked yet.
        if (cid < 0)
            yield break;
        EnableMainPanelTouchBlock(true);
        // Must be taken before the request, since the answer changes the counters and the level.
        var (start, before, preLv) = (Charas.GetEffectStartPos(index), Counters, DataManager.charaFavorLv.GetCharaFavorLv(cid));
        yield return Demand(done => DataManager.accessor.SetHeadquartersDirectBelovedState(done, cid), errorCallback);
        yield return Until(done => Charas.ExecBelovedActionChara(index, preLv, DataManager.charaFavorLv.GetCharaFavorLv(cid), done));
        FlyGains(start, before);
        EnableMainPanelTouchBlock(false);
    }

    public IEnumerator ItemPresentActionCharaRoutine(int index, Action errorCallback)
    {
        DataManager.headquarters.belovedItem.MakeList();
        DialogPreProcess(stopCharas: false);
        // The balloon's state is read before HideDailyItem, so that it can be put back at the end.
        var (start, before, hadBalloon) = (Charas.GetEffectStartPos(index), Counters, _interiorManager.GetEnableBalloonDailyItem());
        EnableMainPanel(false);
        // DialogPreProcess has just switched off clicks on all characters, so this one must be
        // switched on after it.
        Charas.SetEnablePointerClickChara(true, index);
        HideDailyItem();
        Charas.SetBlurMultiColor();

        // Closing without a gift also ends the wait; the counters are then unchanged and nothing
        // flies.
        yield return Until(done => CreateItemPanel(index, _ => done(), errorCallback));

        Charas.PostEffectOff();
        DataManager.headquarters.belovedItem.MakeList();
        DialogPostProcess(moveCharas: false);
        EnableMainPanel(true);
        _interiorManager.EnableBalloonDailyItem(hadBalloon);
        MainPanel.SetBoomIcon();
        ShowCharaIcons();
        FlyGains(start, before);
    }

    /// <summary>A request without which the visit can't go on: a refusal is shown, and the routine never ends.</summary>
    public IEnumerator Demand(Action<Action<DP_RESULT>> send, Action errorCallback)
    {
        var result = DP_RESULT.OK;
        yield return SeqHeadquarters.Request(send, answer => result = answer);
        if (result == DP_RESULT.OK)
            yield break;
        CreateErrorDialog(result, errorCallback);
        // Code after a Demand can therefore count on an OK, but nothing after it runs on a
        // refusal, not even the lifting of a touch block.
        yield return Wait.For(static () => false);
    }

    /// <summary>
    /// True as well when nothing is in the air.
    /// </summary>
    public bool IsEffectsMoveEnd() => _effectMoveRoutines.TrueForAll(static effect => effect.IsMoveFinish());

    /// <summary>What is still in the air counts as arrived.</summary>
    public void FinishEffectMoveRoutines()
    {
        // The effects are removed before they need have reached their gauges, so both displays are
        // then set outright.
        _effectMoveRoutines.ForEach(static effect => effect.Object.DestroyNow());
        _effectMoveRoutines.Clear();
        MainPanel.SetUniverseGaugeForce();
        MainPanel.SetAllBelovedPointForce();
    }

    /// <summary>Holds the room still behind a window.</summary>
    public void DialogPreProcess(bool stopCharas)
    {
        // Comes first, so that no effect is left flying over the held room.
        FinishEffectMoveRoutines();
        if (stopCharas)
            Charas.StopCharas();
        CloseMainPanelCameraButton();
        CloseMainPanelMenuButton();
        MainPanel.StopBelovedBadge();
        MainPanel.StopGaugeBadge();
        Charas.StopRoomUVAnimation();
        SetRoomAlive(false);
    }

    /// <summary>
    /// The caller must match the flags: whoever stopped the characters in DialogPreProcess has to
    /// let them move here.
    /// </summary>
    public void DialogPostProcess(bool moveCharas)
    {
        MainPanel.PlayBelovedBadge();
        MainPanel.PlayGaugeBadge();
        Charas.MoveRoomUVAnimation();
        SetRoomAlive(true);
        Charas.ResetIconFactor();
        if (moveCharas)
            Charas.MoveCharas();
    }

    public IEnumerator PanelLvUpBeloved(int cid, int preLv, int newLv)
    {
        // Without a higher level nothing is shown, and the characters are never stopped.
        if (newLv <= preLv)
            yield break;
        Charas.StopCharas();
        Charas.SetEnablePointerClickCharas(false);
        var figure = new AssetWait<Texture>("Trimmed_Whole", CharaPicture.Whole(cid));
        // The panel takes the finished picture at its start, so the loading is waited for first.
        yield return figure;
        var show = new PanelLvUpBelovedCtrl();
        show.Initilize(_nullCommonDialog2D, cid, newLv, preLv, figure.Asset, _nullCommonDialog2D, bgEnable: true);
        // One update runs before the first test, then one per frame until the panel is done.
        for (show.Update(); !show.IsDone(); show.Update())
            yield return null;
        show.Destory();
        // One more frame passes before the characters can be clicked again.
        yield return null;
        Charas.SetEnablePointerClickCharas(true);
        Charas.MoveCharas();
    }

    void SetRoomAlive(bool isAlive)
    {
        Charas.SetEnablePointerClickCharas(isAlive);
        Charas.SetRoomBirdSpeed(isAlive ? 1 : 0);
        EnableChara2D(isAlive);
        SetEnableMainPanelFullEffect(isAlive);
    }

    /// <param name="callback">Hears whether something was given.</param>
    void CreateItemPanel(int index, Action<bool> callback, Action errorCallback)
    {
        _itemPanel = Create<HeadquartersItemPanel>("Panel_ItemGrant_UI", _nullCommonDialog2D);
        _itemPanel.Init(Charas.GetCid(index), isGiven =>
        {
            if (!isGiven)
                Sfx.Play("SE_CANCEL");
            callback(isGiven);
            Charas.EndItemPresentActionChara(index);
            DestroyHeadquartersItemAction3D();
            _itemPanel?.Object.Destroy();
            _itemPanel = null;
        }, errorCallback);
        // Made after the panel, whose corners mark out the viewport for the 3D scene.
        CreateHeadquartersItemAction3D(_itemPanel);
        Charas.ExecItemPresentActionChara(index);
    }

    void CreateHeadquartersItemAction3D(HeadquartersItemPanel panel)
    {
        // Clears away a scene still standing, so that only one is held at a time.
        DestroyHeadquartersItemAction3D();
        _charaItemActionManager = Create<HeadquartersCharaItemActionManager>("Headquarters_3D_ItemAction", _root3D);
        _charaItemActionManager.SetUIViewportTopLeftBtmRight(panel.CharaTopLeft, panel.CharaBtmRight);
    }

    void DestroyHeadquartersItemAction3D()
    {
        _charaItemActionManager?.Object.Destroy();
        _charaItemActionManager = null;
    }

    /// <summary>Each counter that has risen runs up when its spark arrives.</summary>
    void FlyGains(Vector3 start, (int Gauge, int Beloved) before)
    {
        // If the gauge went from 40 to 55 and the affection stayed, one effect flies and the
        // display goes to 55 on arrival. The number is fixed here, whatever the counter does
        // during the flight.
        var (gauge, beloved) = Counters;
        if (gauge > before.Gauge)
            Fly(CreateUniverseEffect(), MainPanel.GetUniverseGaugePos(), () => MainPanel.SetUniverseGauge(gauge));
        if (beloved > before.Beloved)
            Fly(CreateBelovedEffect(), MainPanel.GetTotalBelovedPointPos(), () => MainPanel.SetAllBelovedPoint(beloved));

        void Fly(HeadquartersEffectMove effect, Vector3 target, Action arrived)
        {
            // The target is converted to the space of the panel that the effect hangs under; the
            // start is used as given, only with its depth set to 0.
            effect.Init(start with { Z = 0 }, _nullPanel2D.ToLocal(target), FlightSeconds, arrived, null);
            _effectMoveRoutines.Add(effect);
        }
    }

    HeadquartersEffectMove CreateUniverseEffect() => Resources.Instantiate<HeadquartersEffectMove>("Effect/Prefab/Headquarters_Eff_04_PointGauge", _nullPanel2D)!;
    HeadquartersEffectMove CreateBelovedEffect() => Resources.Instantiate<HeadquartersEffectMove>("Effect/Prefab/Headquarters_Eff_05_HeartGauge", _nullPanel2D)!;

    /// <summary>
    /// Drops effects that no longer exist, so that the checks and the clean-up above don't touch
    /// them.
    /// </summary>
    void CheckEffectMoveRoutines() => _effectMoveRoutines.RemoveAll(static effect => !effect);
}
