using System.Numerics;
using static Veylorn.SeqLottery;

namespace Veylorn;

/// <summary>What lies behind the lottery: one of the newer worlds, or a picture that fades in over the last one.</summary>
public sealed class LotteryBackdrop : Component
{
    const float BGCROSSFADE_TIME = 0.5f;
    const string Folder = "Event_BG";
    const int FirstV3Bar = 30, NoTavern = -1;

    /// <summary>By <see cref="GachaBgType"/>.</summary>
    static readonly string[] LotteryPictures = ["", "EventBG_6002", "EventBG_6003", "EventBG_6004", "EventBG_6005", "EventBG_6006", "EventBG_6011"];

    static readonly Vector3[] _ver3BarPosition = [new(0, 0, 0), new(-110, -210, 0), new(-210, 200, 0), new(-340, -200, 0), new(70, -250, 0), new(-180, -290, 0)];

    [Ui] PanelLotteryWorldBG _panelBGWorldV3, _panelBGWorldV4;
    /// <summary>The second fades in over the first, which shows what was there before.</summary>
    [Ui] Picture _otherGachaBG_1, _otherGachaBG_2;
    [Ui] Tween _fade;

    AssetWait<Texture>? _wanted;
    int _curBgId = NoTavern;
    GachaBgType _curBgType;

    public bool IsReady => _panelBGWorldV3.IsReady && _panelBGWorldV4.IsReady && _wanted is null;

    public void Load()
    {
        _panelBGWorldV3.Initialize("BG_WorldV3");
        _panelBGWorldV4.Initialize("BG_WorldV4");
    }

    /// <summary>All worlds after the first share one tavern.</summary>
    public static int GetBgIdFromArea(int areaId) => Math.Min(DataManager.map.getAreaInfo(areaId)?.worldId ?? 1, 2);

    /// <summary>Fades to a tavern of the older worlds.</summary>
    public void ChangeBG(int bgId, bool fast)
    {
        if (bgId != _curBgId)
            FadeTo(bgId < 2 ? "EventBG_16" : "EventBG_311", fast);
        (_curBgId, _curBgType) = (bgId, GachaBgType.None);
    }

    /// <summary>Fades to a lottery's own picture.</summary>
    public void ChangeBgImpl(GachaBgType bgType, bool fast)
    {
        if (bgType != _curBgType)
            FadeTo(LotteryPictures[(int)bgType], fast);
        (_curBgId, _curBgType) = (NoTavern, bgType);
    }

    void FadeTo(string name, bool fast) => (_wanted, _fade.Duration) = (new(Folder, name), fast ? 0.01f : BGCROSSFADE_TIME);

    public void ShowWorld(bool isThird, int barId)
    {
        (_curBgId, _curBgType, _wanted) = (NoTavern, GachaBgType.None, null);
        _otherGachaBG_1.Enabled = _otherGachaBG_2.Enabled = false;
        _panelBGWorldV3.SetTextureActive(isThird);
        _panelBGWorldV4.SetTextureActive(!isThird);
        if (isThird && barId - FirstV3Bar is >= 0 and var at && at < _ver3BarPosition.Length)
            _panelBGWorldV3.FocusOn(_ver3BarPosition[at]);
        else
            _panelBGWorldV3.ResetFocus();
    }

    protected override void OnFrame()
    {
        if (_wanted?.IsOver != true)
            return;
        (_otherGachaBG_1.Texture, _otherGachaBG_1.Enabled) = (_otherGachaBG_2.Texture, _otherGachaBG_2.Enabled);
        (_otherGachaBG_2.Texture, _otherGachaBG_2.Enabled, _wanted) = (_wanted.Asset, true, null);
        _fade.Restart();
    }
}
