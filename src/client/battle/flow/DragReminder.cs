using System.Numerics;

namespace Veylorn;

/// <summary>
/// In the tutorial an enemy waits at the line, and one that shoots stays far away. When nobody goes there, the mascot shows once
/// more how to send somebody.
/// </summary>
public sealed class DragReminder : Component
{
    const float Patience = 4;

    PanelTutorialDialog? _panel;
    BattlePointer? _pointer;

    /// <summary>The foremost enemy as it was last seen.</summary>
    (int Hp, Vector3 Place) _seen;
    float _ignored;

    protected override void OnStep()
    {
        var enemy = Foremost();
        var now = enemy ? (enemy._param.hp, enemy.Object.Position) : default;
        if (!enemy || now != _seen || !Arena.IsFighting || IsBusy())
        {
            (_seen, _ignored) = (now, 0);
            _panel?.HidePanel();
        }
        else if ((_ignored += BattleManager.GetDeltaTime()) > Patience && _panel is not { IsSpeaking: true })
            Remind(enemy);
    }

    protected override void OnFrame()
    {
        // A skill's cut-in pauses the battle, and with it the steps.
        if (_panel is { IsSpeaking: true } && IsSkillUsed)
            _panel.HidePanel();
        _pointer?.Follow();
    }

    static bool IsSkillUsed => PlayerManager.Get()!.GetSkillChainNum() > 0;

    /// <summary>Whoever reads a lesson, uses a skill or has sent somebody needs no reminder.</summary>
    bool IsBusy() => Get<BattleTutorial>() is { IsSpeaking: true } || IsSkillUsed
        || Arena.Units(eCharaType.PLAYER).Exists(static unit => unit._isMoveReq || unit._enemyTarget);

    static CharaBehavior? Foremost()
    {
        CharaBehavior? foremost = null;
        foreach (var unit in Arena.Units(eCharaType.ENEMY))
            if (unit is { _isActive: true, IsAlive: true } && (foremost is null || unit.Object.Position.X > foremost.Object.Position.X))
                foremost = unit;
        return foremost;
    }

    void Remind(CharaBehavior enemy)
    {
        var helpers = Arena.Present(eCharaType.PLAYER).Where(static unit => unit._param.jobType != JOB_TYPE.HEALER);
        // Who fights with a sword has to go there; an archer may already stand beside it.
        if (helpers.MinBy(unit => (unit._param.jobType is JOB_TYPE.ARCHERY or JOB_TYPE.WIZARD, Vector3.Distance(unit.Object.Position, enemy.Object.Position))) is not { } helper)
            return;
        _panel ??= Resources.Instantiate<PanelTutorialDialog>(PanelTutorialDialog.Template, InterfaceManager.Get()!._panelBattleGUI._parentResult)!;
        _panel.LoadDramaData(Resources.LoadText("Data/Drama/Tutorial-Battle01"), "Reminder");
        _panel.StartEvent();
        (_pointer ??= new(_panel)).ShowDrag(helper, enemy);
    }
}
