using System.Numerics;

namespace Veylorn;

/// <summary>The faces of the fighting units, to pick one that is hard to hit on the field.</summary>
public sealed class PanelPauseSelect : Component, IWindow
{
    static readonly Vector2[] Places = [new(210, 110), new(380, 110), new(40, -60), new(210, -60), new(380, -60), new(40, -230), new(210, -230)];

    [Ui] SceneObject _cells;

    Action<CharaBehavior?>? _answer;

    public bool IsOpen() => _answer is not null;

    /// <param name="answer">Gets none when the player taps beside the faces.</param>
    public void Open(Vector3 from, Action<CharaBehavior?> answer)
    {
        _answer = answer;
        var units = Arena.Present(eCharaType.PLAYER).FindAll(static unit => unit.isSelectableChara).Take(Places.Length).ToList();
        for (var i = 0; i < units.Count; i++)
        {
            var cell = Templates.Create<PanelBattleGUI_SelectChara>("Battle/Panel_pauseSelect", _cells)!;
            cell.Object.LocalPosition = new(Places[Places.Length - units.Count + i], 0);
            cell.Show(units[i], Choose);
        }
        _cells.Move(from, default, 0.2f, 0, Curve.Linear);
    }

    protected override void OnFrame()
    {
        if (SequenceManager.PollBackButton(this))
            Choose(null);
    }

    void selectPlayerChara_BackPanel() => Choose(null);

    void Choose(CharaBehavior? unit)
    {
        _answer?.Invoke(unit);
        _answer = null;
        Object.Destroy();
    }
}
