/*
 * Lets the player flick through posters of the games, read the rules and choose one. Initialize
 * creates the posters, restores the last choice and slides the list in. Flicks and arrows meet in
 * FlickList, which moves _current and the grid together. OK and Info disable the panel first; Info
 * enables it again when the rules close, but after OK the parent must do so. Dismiss plays the
 * tween backwards, and its end destroys the object.
 */
using System.Numerics;

namespace Veylorn;

/// <summary>The games side by side, to be flicked through. Its parent hears "Casino" with the chosen one, and enables the list again if it stays.</summary>
public sealed class PanelCasinoGameList : Component
{
    const string Selection = "CasinoCurrentSelect";
    const float _slideTime = 0.1f;

    static readonly CasinoGame[] Games = [CasinoGame.HighAndLow, CasinoGame.CasinoRace];

    [Ui] Tween _tweener;
    [Ui] PositionTween _slide;
    [Ui] Collider _flickCollider;
    [Ui] Button _buttonGo, _buttonRule, _buttonCancel;
    [Ui] SceneObject _arrowLeft, _arrowRight;
    [Ui] Grid _grid;

    readonly List<CasinoSelectItem> _items = [];
    readonly CasinoFlick _flick;
    SceneObject? _parent;
    CasinoInfo? _casinoInfo;
    PanelWebDialog? _webDialog;
    int _current;

    /// <summary>
    /// Flicks count on the background collider and on objects whose names start with this text, so
    /// renaming those breaks flicking over them.
    /// </summary>
    public PanelCasinoGameList() => _flick = new(hit => hit == _flickCollider || hit.Name.StartsWith("CasinoGameTexture"), OnFlick);

    public bool isPanelEnable { get; private set; } = true;
    public bool IsFixed => !_slide.Enabled;

    /// <summary>
    /// Without a coin panel the second test passes, and isPanelEnable alone decides.
    /// </summary>
    bool IsUsable => isPanelEnable && _casinoInfo?.IsInfoOpen() != true;
    /// <summary>
    /// The grid moves left by one cell per game: with cells 300 wide, game 0 rests at x 0 and game
    /// 1 at -300.
    /// </summary>
    Vector3 RestingPlace => new(-_grid.CellWidth * _current, 120, 0);

    public static PanelCasinoGameList Create(SceneObject parent) => Resources.Instantiate<PanelCasinoGameList>("2D/Prefab/Map/Panel_CasinoGameList", parent)!;

    /// <param name="info">The entrance's coin panel. There the list is all that there is, and can't be closed.</param>
    public void Initialize(SceneObject parent, CasinoInfo? info)
    {
        (_parent, _casinoInfo, _buttonCancel.Object.Active) = (parent, info, !info);
        // A repeated call stops here, so posters are not added twice.
        if (_items.Count > 0)
            return;
        // A stored number outside the list falls back to the first game: with two games, 0 and 1
        // are kept, while -1 and 2 become 0.
        _current = LocalSettings.GetInt(Selection) is >= 0 and var stored && stored < Games.Length ? stored : 0;
        Array.ForEach(Games, setWindowData);
        _grid.Reposition();
        _grid.Object.LocalPosition = RestingPlace;
        // Needs the posters in place, since it ends in SetButtonEnable, which reads
        // _items[_current].
        ShowCurrent();
        BringIn();
    }

    public void BringIn() => _tweener.PlayForward();

    public void Dismiss()
    {
        SetPanelEnable(false);
        _webDialog?.Dismiss(true);
        _tweener.PlayReverse();
    }

    public void SetPanelEnable(bool on)
    {
        isPanelEnable = on;
        SetButtonEnable(on);
    }

    public void SetButtonEnable(bool on)
    {
        _buttonCancel.IsEnabled = on;
        _buttonGo.IsEnabled = _buttonRule.IsEnabled = on && _items[_current].GameType != CasinoGame.ComingSoon;
        // The poster follows the go button, so a game still to come can't be started by tapping
        // its picture either.
        _items[_current].SetActiveButton(_buttonGo.IsEnabled);
    }

    protected override void OnEnable() => _flick.Listen(this);

    void setWindowData(CasinoGame game)
    {
        var item = CasinoSelectItem.Create(_grid.Object);
        item.Object.Name = $"CasinoSelectItem_{_items.Count}";
        item.Initialize(OK);
        item.SetGame(game);
        _items.Add(item);
    }

    void ShowCurrent()
    {
        foreach (var (index, item) in _items.Index())
            item.SetCurrent(index == _current);
        (_arrowLeft.Active, _arrowRight.Active) = (_current > 0, _current < _items.Count - 1);
        SetButtonEnable(true);
    }

    /// <summary>
    /// Flicks whose sideways part is not above the threshold are refused, and mostly vertical ones
    /// pass if it is.
    /// </summary>
    bool OnFlick(string area, Vector2 way) => MathF.Abs(way.X) > CasinoFlick.LeastPixels && FlickList((int)way.X);
    /// <summary>
    /// The left arrow acts like a finger moving right and brings the previous game.
    /// </summary>
    void TapLeft() => FlickList(1);
    void TapRight() => FlickList(-1);

    /// <param name="direction">Of the finger: to the left comes the next game.</param>
    bool FlickList(int direction)
    {
        // A negative direction adds one and a positive one subtracts one. At either end, during a
        // slide or while disabled, nothing moves and false is returned.
        var next = _current + (direction < 1 ? 1 : -1);
        if (!IsFixed || !isPanelEnable || next < 0 || next >= _items.Count)
            return false;
        Sfx.Play("SE_TOUCH");
        (_slide.From, _current) = (RestingPlace, next);
        (_slide.To, _slide.Duration) = (RestingPlace, _slideTime);
        // From was read with the old _current and To with the new one. From game 0 to 1, with
        // cells 300 wide, the grid slides from x 0 to -300.
        _slide.Restart();
        ShowCurrent();
        return true;
    }

    void OK()
    {
        if (!IsUsable)
            return;
        // Disabled before the message, so a second tap can't send the game twice.
        SetPanelEnable(false);
        // The selection is remembered when a game is chosen, not when the player merely flicks
        // past it.
        LocalSettings.Set(Selection, _current);
        _parent?.Send("Casino", _items[_current].GameType);
    }

    void Back()
    {
        if (IsUsable)
            Dismiss();
    }

    void Info()
    {
        if (!IsUsable)
            return;
        SetPanelEnable(false);
        var page = _items[_current].GameType == CasinoGame.HighAndLow ? CasinoUtil.HighAndLowRules : CasinoUtil.RaceRules;
        _webDialog = this.OpenHelp(page, closed: () => SetPanelEnable(true));
    }

    void TweenEventReceiver()
    {
        // The same event ends the slide in, which must leave the list alive.
        if (_tweener.Direction == TweenDirection.Reverse)
            Object.Destroy();
    }
}
