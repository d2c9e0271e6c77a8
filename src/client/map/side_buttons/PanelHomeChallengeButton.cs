/*
 * Fills a grid with the plain challenge button and those timed buttons whose feature is on, then
 * rotates through their remaining times on its own labels. Initialize decides which buttons exist
 * and keeps the timed ones in _timed; OnFrame reads them from there. OnTouch folds and unfolds the
 * menu, and the active state of _onTouchBlock is the one record of whether it is open.
 */
namespace Veylorn;

/// <summary>The side button that unfolds the challenges, and tells in turn how long each stays open.</summary>
public sealed class PanelHomeChallengeButton : Component, IWindow
{
    const string Folder = "2D/Prefab/Common/Ver3/";
    const float SecondsEach = 2;
    const int Margin = 20;

    [Ui] Grid _gridCommonMenuItem;
    [Ui] Widget _widget;
    [Ui] Tween _tweener;
    [Ui] SceneObject _onTouchBlock, _nullRestTimeInfo;
    [Ui] Label _timeLabel, _unitLabel, _eventTypeLabel;

    readonly List<(HomeTimedButton Button, string Label)> _timed = [];
    int _current;
    float _counter;

    public bool IsOpen() => _onTouchBlock.Active;

    public void Initialize(SceneObject owner)
    {
        Templates.Create(Folder + "Panel_HomeChallengeQuestButton", _gridCommonMenuItem.Object);
        if (!PanelHomeBeginnerButton.IsBeginnerGuideDisp())
            Add("Panel_HomeUzuButton", "渦");
        if (DataManager.tower.IsTowerButtonDisp())
            Add("Panel_HomeTowerButton", "塔");
        if (daDuelGate.IsShowDuelGateEntrance())
            Add("Panel_HomeDuelGateButton", "門");
        _gridCommonMenuItem.Reposition();
        // The extra one counts the plain challenge button, which isn't in _timed: two timed
        // buttons and cells 100 wide give 320.
        _widget.Width = (int)_gridCommonMenuItem.CellWidth * (_timed.Count + 1) + Margin;

        void Add(string template, string label)
        {
            if (Resources.Instantiate<HomeTimedButton>(Folder + template, _gridCommonMenuItem.Object) is not { } button)
                return;
            button.Initialize(owner);
            _timed.Add((button, label));
        }
    }

    public void CloseMenu()
    {
        // OnTouch toggles, so without this check a closed menu would open.
        if (IsOpen())
            OnTouch();
    }

    protected override void OnFrame()
    {
        if (IsOpen() && SequenceManager.PollBackButton(this))
            CloseMenu();
        _counter += Time.Delta;
        if (_counter >= SecondsEach)
            (_counter, _current) = (0, _current + 1);
        // Tries each button at most once from _current on and stops at the first with a time to
        // tell; an empty list skips the loop, and with it the modulo by zero.
        for (var tried = 0; tried < _timed.Count; tried++, _current++)
        {
            _current %= _timed.Count;
            if (_timed[_current].Button.GetRestTimeInfo() is not var (unit, time))
                continue;
            (_nullRestTimeInfo.Active, _unitLabel.Text, _timeLabel.Text, _eventTypeLabel.Text) = (true, unit, time, _timed[_current].Label);
            return;
        }
        _nullRestTimeInfo.Active = false;
    }

    void OnTouch()
    {
        var opens = _onTouchBlock.Active = !IsOpen();
        Sfx.Play(opens ? "SE_TOUCH" : "SE_CANCEL");
        _tweener.Play(opens ? TweenDirection.Forward : TweenDirection.Reverse);
    }
}
