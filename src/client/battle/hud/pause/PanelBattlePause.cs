/*
 * Runs the pause window, from the tween that brings it in to the one that takes it away. Open
 * stores the caller's two callbacks, shows the window and, the first time, has Build sort the
 * player's units into the grids of the tabs. OK, Cancel and the back button pass the player's
 * choice to the stored answer, but closing is left to a call of Dismiss. That clears the answer,
 * and OnFinishTweenScale then hides or destroys the panel.
 */
using ItemType = Veylorn.PauseCharaStatus.ItemType;

namespace Veylorn;

/// <summary>The pause menu: how the units fare and what their skills do, the battle's speed, and the way out.</summary>
public sealed class PanelBattlePause : Component, IWindow
{
    const float Shade = 200 / 255f;

    [Ui] Tween _panelTweener;
    [Ui] SceneObject _nullWindow, _nullPauseDialog;
    [Ui] Sprite _fadeBG;
    [Ui] Button _buttonDisp;
    [Ui] Label _txtButtonDisp;
    [Ui] Grid _nullCharaStatus, _nullCharaSkill, _nullCharaHeroic, _nullCharaBuddy, _nullCharaPassive;

    /// <summary>The tabs' pages, each with its grid and perhaps a word for when that is empty.</summary>
    [Ui] SceneObject[] _nullRootObjects;

    Action<bool>? _answer;
    Action? _openSettings;
    bool _isBuilt, _destroyOnDismiss;
    PanelBattlePauseDialog? _panelPauseDialog;

    /// <summary>
    /// The stored answer doubles as the open flag, so a window hidden by Disp still counts as open.
    /// </summary>
    public bool IsOpen() => _answer is not null;

    /// <summary>Opened again, it keeps its pages and its tab.</summary>
    /// <param name="answer">Hears once whether the player goes on.</param>
    public void Open(Action<bool> answer, Action openSettings)
    {
        (_answer, _openSettings, _fadeBG.Object.Active) = (answer, openSettings, true);
        ShowWindow(true);
        if (!_isBuilt)
            Build();
        _panelTweener.PlayForward();
    }

    void Build()
    {
        _isBuilt = true;
        foreach (var unit in Arena.Units(eCharaType.PLAYER))
        {
            // The hero test comes first, so a hero gets just the heroic row even if it is also a
            // sub character. Other main units get a status and a skill row, and a passive row if a
            // giver is found.
            if (unit._param.isHero)
                AddRow(_nullCharaHeroic, unit, ItemType.Heroic);
            else if (unit._isSubCharacter)
                AddRow(_nullCharaBuddy, unit, ItemType.Buddy);
            else
            {
                AddRow(_nullCharaStatus, unit, ItemType.Status);
                AddRow(_nullCharaSkill, unit, ItemType.Skill);
                if (PauseCharaStatus.PassiveGiver(unit._param._CharaParameter) is not null)
                    AddRow(_nullCharaPassive, unit, ItemType.Passive);
            }
        }
        foreach (var page in _nullRootObjects)
        {
            // The grid has to sit on the page's first child; a page without one fails here.
            var rows = page.Children[0].Get<Grid>()!;
            rows.Reposition();
            page.Child("Empty")?.Active = rows.Object.Children.Count == 0;
        }
    }

    void AddRow(Grid rows, CharaBehavior unit, ItemType kind) =>
        Templates.Create<PauseCharaStatus>("Battle/PauseCharaStatus", rows.Object)?.Initialize(unit, kind, ShowSkillDialog);

    /// <summary>
    /// The panel counts as closed at once, so buttons pressed during the way out reach nobody;
    /// hiding or destroying waits for the tween's end.
    /// </summary>
    public void Dismiss(bool destroy = false)
    {
        (_answer, _destroyOnDismiss, _fadeBG.Object.Active) = (null, destroy, false);
        _panelTweener.PlayReverse();
    }

    void OnFinishTweenScale()
    {
        // Still open means that the tween ended on its way in, or that Open was called again
        // before the way out was over.
        if (IsOpen())
            return;
        _nullWindow.Active = false;
        if (_destroyOnDismiss)
            Object.Destroy();
    }

    void OK() => _answer?.Invoke(true);
    void Cancel() => _answer?.Invoke(false);

    /// <summary>The first tab tells of itself while the window opens.</summary>
    void OnClickTab()
    {
        if (!_panelTweener.Enabled)
            Sfx.Play("SE_TOUCH");
    }

    void pushBattleSetting()
    {
        if (IsOpen())
            _openSettings?.Invoke();
    }

    /// <summary>Gets out of the way, for a look at the field.</summary>
    void Disp()
    {
        ShowWindow(!_nullWindow.Active);
        Sfx.Play("SE_TOUCH");
    }

    void ShowWindow(bool show)
    {
        (_nullWindow.Active, _txtButtonDisp.Text, _fadeBG.Alpha) = (show, show ? "表示OFF" : "表示ON", show ? Shade : 0);
        _buttonDisp.Get<Sprite>()!.SpriteName = _buttonDisp.NormalSprite = show ? PanelCommonEdge.SortOffSpriteName : PanelCommonEdge.SortOnSpriteName;
    }

    void ShowSkillDialog(BattlePauseSkillInfo info)
    {
        // One skill dialog at a time: further taps on skill buttons are dropped while it exists.
        if (_panelPauseDialog)
            return;
        _panelPauseDialog = Templates.Create<PanelBattlePauseDialog>("Battle/Panel_BattlePauseDialog", _nullPauseDialog);
        _panelPauseDialog?.SetDialog(info);
    }

    protected override void OnFrame()
    {
        // The back button is polled last, so this panel does not ask for it while hidden, moving
        // or covered by the skill dialog.
        if (!IsOpen() || !_nullWindow.Active || _panelTweener.Enabled || _panelPauseDialog || !SequenceManager.PollBackButton(this))
            return;
        Sfx.Play("SE_TOUCH");
        OK();
    }
}
