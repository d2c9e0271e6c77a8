namespace Veylorn;

/// <summary>The frame beside a party that shows its hero, and leads to the choice of one.</summary>
public sealed class PartyHeroicSkillItem : Component
{
    [Ui] SceneObject _nullEmpty, _nullChoose, _nullHero, _nullHeroicTowerEffect;
    [Ui] Button _button;
    [Ui] Label _labelHeroicSkillName;
    [Ui] Picture _texHeroicSkillChara;
    [Ui] Sprite m_patternSprite;

    Color _bgTexColorNormal = Color.White, _bgTexColorExTower = Color.White;
    bool _isTower;
    int _shownId;

    public void Initialize(PartyManager model)
    {
        _isTower = model.GetPartyType() == PartyManager.PartyType.Tower;
        m_patternSprite.Color = _isTower && DataManager.tower.NowTowerType == daTower.TowerType.Hard ? _bgTexColorExTower : _bgTexColorNormal;
    }

    public void Show(CardInfo? hero)
    {
        var isOpen = daExpansion.IsExpansionEnterable();
        var skill = isOpen ? DataManager.heroicSkill.GetActiveHeroicSkill(hero) : null;
        (_nullHero.Active, _nullChoose.Active, _nullEmpty.Active) = (skill is not null, skill is null && isOpen, !isOpen);
        _button.IsEnabled = isOpen;
        _nullHeroicTowerEffect.Active = skill is not null && _isTower && CardListItem.HasTowerAbility(hero!, isHero: true);
        if (skill is null || hero!.ID == _shownId)
            return;
        (_shownId, _labelHeroicSkillName.Text) = (hero.ID, skill.name);
        HeroicSelectItem.LoadFace(_texHeroicSkillChara, hero.ID);
    }
}
