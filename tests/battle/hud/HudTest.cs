using System.Numerics;
using static Veylorn.Desktop.SampleBattle;

namespace Veylorn.Tests;

/// <summary>A battle with a hand on the mouse.</summary>
public abstract class HudTest : BattleTest
{
    protected static InterfaceManager Hub => InterfaceManager.Get()!;
    protected static PanelManaGage Mana => Hub._panelManaGage;
    protected static CharaBehavior? Selected => Hub._panelCharaInfo.GetCurrentChara();

    /// <summary>Returns when the party stands and has no orbs. The one enemy keeps the battle waiting for a minute.</summary>
    protected void StartCalm(params int[] party)
    {
        Start(party, Wave(Enemy(wait: 60)));
        Stage.WaitUntil(static () => Battle.ManaNumFromManaSlot > 0, 20);
        Play(2);
        foreach (var element in Enum.GetValues<ELEMENT_TYPE>())
            Mana.breakMana(element, PanelManaGage._manaGageMaxNum);
        Stage.Run();
    }

    protected static Vector2 OnScreen(Vector3 point) => CameraManager.Get()!.m_Camera.WorldToScreen(point).AsVector2();
    protected static Vector2 OnScreen(CharaBehavior unit) => OnScreen(unit.sphereCollider!.Object.FromLocal(unit.sphereCollider.Center));
    protected static (int, int) CellOf(CharaBehavior unit) => (unit.GroundX, unit.GroundZ);

    protected void Drag(Vector2 from, Vector2 to)
    {
        Input.Press(0, from);
        Stage.Run();
        Input.Move(0, to);
        Stage.Run(2);
        Input.Release(0, to);
        Stage.Run();
    }
}
