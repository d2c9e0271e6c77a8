/*
 * Holds back PanelLvUpBeloved until the heart pictures are in memory, then creates and fills it.
 * After Initilize the owner calls Update until IsDone, and then Destory to remove the panel.
 * Initilize doesn't reset the state, so one instance serves one rise.
 */
namespace Veylorn;

/// <summary>Brings the pictures for a rise in affection, and then shows it. Its owner moves it on each frame.</summary>
public sealed class PanelLvUpBelovedCtrl
{
    enum STATE { WAIT_LOAD, PLAING, END }

    /// <summary>
    /// All must be in memory first, because the panel fetches its heart with GetObject and doesn't
    /// wait for a load.
    /// </summary>
    static readonly string[] Hearts = ["Reward_gui_dear_heart_01", "Reward_gui_dear_heart_02", "Reward_gui_dear_heart_03", "Reward_gui_dear_heart_04"];

    int _charaId, _nowLv, _prevLv;
    Texture? _charaTex;
    SceneObject? _parent, _uiRoot;
    bool _bgEnable;
    PanelLvUpBeloved? _panel;
    STATE _state;

    /// <param name="uiRoot">Where the sparks fly.</param>
    /// <param name="bgEnable">Darken the screen behind.</param>
    public void Initilize(SceneObject parent, int charaId, int nowLv, int prevLv, Texture? charaTex, SceneObject? uiRoot, bool bgEnable)
    {
        (_parent, _charaId, _nowLv, _prevLv, _charaTex, _uiRoot, _bgEnable) = (parent, charaId, nowLv, prevLv, charaTex, uiRoot, bgEnable);
        RequestHearts();
    }

    public void Update()
    {
        if (_state == STATE.WAIT_LOAD && Hearts.All(static heart => AssetBundleManager.Get().IsAssetInMemory(typeof(Texture), heart, PanelLvUpBeloved.HeartFolder)))
        {
            // Set before Show, so that if no panel can be created the next Update ends the wait
            // instead of trying again.
            _state = STATE.PLAING;
            Show();
        }
        else if (_state == STATE.WAIT_LOAD)
            // Another screen may have dropped them.
            RequestHearts();
        else if (_state == STATE.PLAING && (!_panel || _panel.IsDone()))
            _state = STATE.END;
    }

    public bool IsDone() => _state == STATE.END;
    public void Destory() => _panel?.Object.Destroy();

    static void RequestHearts()
    {
        foreach (var heart in Hearts)
            AssetBundleManager.Get().LoadRequest(typeof(Texture), PanelLvUpBeloved.HeartFolder, heart);
    }

    void Show()
    {
        _panel = Resources.Instantiate<PanelLvUpBeloved>("2D/Prefab/Common/Ver3/Panel_LvUp_Dear", _parent);
        if (!_panel)
            return;
        _panel.SetUiRoot(_uiRoot);
        _panel.SetBgEnable(_bgEnable);
        // Comes before SetCharaTex, which picks the character's picture by the id stored here.
        _panel.SetLevelUpInfo(_charaId, _nowLv, _prevLv);
        if (_charaTex is not null)
            _panel.SetCharaTex(_charaTex);
    }
}
