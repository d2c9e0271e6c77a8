/*
 * Chooses a row or column as the step starts and keeps it in _line, so that the later blast runs
 * along the same line that the markers showed.
 */
namespace Veylorn;

/// <summary>A breath along a row or a column that was marked before.</summary>
public sealed class btlSkillWarningBreath : btlSkillWarningBase
{
    int _line;

    bool IsAlongRow => (int)SkillUtil.skillparam3 == 0;

    protected override void OnStart()
    {
        if (!IsAlongRow)
        {
            var from = SkillScene.Battle?.GetBossLine() is > 0 and var bossLine ? bossLine : _attacker.Position.X;
            _line = bhSkillUtil.AnyColumn(GroundManager.GetGroundX(from) + 1, GroundManager.GetGroundXMax());
            CreateMarker_LineZ(_line);
            return;
        }
        // A skillparam4 of 0 draws a row and a negative one takes the user's own, so row 0 can't
        // be named directly.
        _line = (int)SkillUtil.skillparam4 switch { 0 => bhSkillUtil.randomLine(), < 0 => _attacker.GroundZ, var row => row };
        CreateMarker_LineX(GroundManager.GetGroundX(_attacker.Position.X + _attacker._param.bodyRadius), GroundManager.groundWidth, _line);
    }

    protected override void OnAttack() => _attacker.StartRoutine(IsAlongRow ? SkillUtil.BombLineH(_line) : SkillUtil.BombLineV(_line));
}
