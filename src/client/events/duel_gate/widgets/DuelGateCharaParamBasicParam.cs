/*
 * Passes skill, abilities, HP and attack on to three smaller widgets. Initialize resets abilities
 * and numbers, and SetParameters fills everything through Show, which callers can also use with
 * values of their own.
 */
namespace Veylorn;

/// <summary>Skill, abilities, HP and attack. Styles have no table yet, so all are stand-ins.</summary>
public sealed class DuelGateCharaParamBasicParam : Component
{
    const int DummyMana = 10, DummyValue = 123456;

    [Ui] DuelGateCharaParamSkill _skill;
    [Ui] DuelGateCharaParamAbility _ability;
    [Ui] DuelGateCharaParamHpAtk _hpAtk;

    public void Initialize()
    {
        _ability.Initialize();
        _hpAtk.Initialize();
    }

    public void SetParameters() => Show($"{WkitFontColorTag.magenta}ダミー必殺技{WkitFontColorTag.end}", DummyMana, DummyValue, DummyValue);

    /// <summary>
    /// Job type and ability ids are fixed here; the caller decides only name, mana, HP and attack.
    /// </summary>
    public void Show(string skillName, int mana, int hp, int atk)
    {
        _skill.SetSkill(JOB_TYPE.WARRIOR, mana, skillName);
        _ability.SetAbilities([1, 2]);
        _hpAtk.SetHp(hp);
        _hpAtk.SetAtk(atk);
    }
}
