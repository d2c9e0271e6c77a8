namespace Veylorn;

/// <summary>In the tutorial an enemy waits at the line. When nobody goes there, the mascot shows once more how to send somebody.</summary>
public sealed class DragReminder : Component
{
    const float Patience = 3;

    PanelTutorialDialog? _panel;
    BattlePointer? _pointer;
    float _ignored;
    int _hp;

    protected override void OnStep()
    {
        var enemy = Arena.Units(eCharaType.ENEMY).Find(static unit => unit is { _isActive: true, IsAlive: true } && unit.Object.Position.X > Arena.Length - Arena.Cell);
        if (!enemy || enemy._param.hp != _hp || Arena.Units(eCharaType.PLAYER).Exists(static unit => unit._isMoveReq || unit._enemyTarget))
        {
            (_hp, _ignored) = (enemy ? enemy._param.hp : 0, 0);
            _panel?.HidePanel();
        }
        else if ((_ignored += BattleManager.GetDeltaTime()) > Patience && _panel is not { IsSpeaking: true } && Get<BattleTutorial>() is not { IsSpeaking: true })
            Remind(enemy);
    }

    protected override void OnFrame() => _pointer?.Follow();

    void Remind(CharaBehavior enemy)
    {
        if (Arena.Present(eCharaType.PLAYER).Where(static unit => unit._param.jobType != JOB_TYPE.HEALER).MinBy(unit => (unit.Object.Position - enemy.Object.Position).Length()) is not { } helper)
            return;
        _panel ??= Resources.Instantiate<PanelTutorialDialog>(PanelTutorialDialog.Template, InterfaceManager.Get()!._panelBattleGUI._parentResult)!;
        _panel.LoadDramaData(Resources.LoadText("Data/Drama/Tutorial-Battle01"), "Reminder");
        _panel.StartEvent();
        (_pointer ??= new(_panel)).ShowDrag(helper, enemy);
    }
}
