/*
 * Switches between three frames according to whether heroes are open and whether the given card
 * has an active hero skill. Initialize has to run before Show, which uses the tower flag for the
 * ability effect.
 */
namespace Veylorn;

/// <summary>The frame beside a party that shows its hero, and leads to the choice of one.</summary>
public sealed class PartyHeroicSkillItem : Component
{
    /// <summary>Heroes are not open; none is chosen; the chosen one.</summary>
    [Ui] SceneObject[] _heroicSkillSelectBtn;

    [Ui] SceneObject _nullHeroicTowerEffect;
    [Ui] Button _button;
    [Ui] Label _labelHeroicSkillName;
    [Ui] Picture _texHeroicSkillChara;
    [Ui] Sprite m_patternSprite;

    Color _bgTexColorNormal = Color.White, _bgTexColorExTower = Color.White;
    bool _isTower;
    /// <summary>
    /// The last hero whose name and picture were loaded. It is kept while another frame is shown,
    /// so returning to the same hero needs no new load.
    /// </summary>
    CardInfo? _curHeroicCard;

    public void Initialize(PartyManager model)
    {
        _isTower = model.GetPartyType() == PartyManager.PartyType.Tower;
        m_patternSprite.Color = _isTower && DataManager.tower.NowTowerType == daTower.TowerType.Hard ? _bgTexColorExTower : _bgTexColorNormal;
    }

    public void Show(CardInfo? hero)
    {
        var isOpen = daExpansion.IsExpansionEnterable();
        var skill = isOpen ? DataManager.heroicSkill.GetActiveHeroicSkill(hero) : null;
        // The number is the index into _heroicSkillSelectBtn; the loop below activates that frame
        // and hides the others.
        var shown = !isOpen ? 0 : skill is null ? 1 : 2;
        foreach (var (i, frame) in _heroicSkillSelectBtn.Index())
            frame.Active = i == shown;
        _button.IsEnabled = isOpen;
        _nullHeroicTowerEffect.Active = skill is not null && _isTower && CardListItem.HasTowerAbility(hero!, isHero: true);
        // Frames and effect are already up to date here; only the name and the picture depend on a
        // change of hero.
        if (skill is null || hero!.ID == _curHeroicCard?.ID)
            return;
        (_curHeroicCard, _labelHeroicSkillName.Text) = (hero, skill.name);
        HeroicSelectItem.LoadCharaTex(_texHeroicSkillChara, hero.ID);
    }
}
