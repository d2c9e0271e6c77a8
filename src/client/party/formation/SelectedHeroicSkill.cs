/*
 * Has three states: nothing at all after Clear, an empty plate when no active hero skill is found,
 * and the hero with name, picture and tower mark. SetHeroicSkillInfo chooses between the last two
 * and can be called again with another id. The filter of SetHeroicSkillEnable is independent of
 * them, and Clear leaves it as it is.
 */
namespace Veylorn;

/// <summary>The hero of the party that is about to set out, in a plate of 260 by 76.</summary>
public sealed class SelectedHeroicSkill : Component
{
    public const string TemplatePath = "2D/Prefab/Map/Ver3/HelperSelect/SelectedHeroicSkill";

    [Ui] Picture _character;
    [Ui] Label _heroicSkillName;
    [Ui] SceneObject _heroicSkill, _blank, _invalidFilter, _nullStatus, _nullUzuAppeal, _nullTowerAppeal;
    [Ui] Sprite _baseDecoSprite;

    /// <summary>
    /// The id whose picture was last requested; 0 when there is none.
    /// </summary>
    int _shownId;

    /// <summary>Not even the empty plate is shown: heroes are not open.</summary>
    public void Clear()
    {
        _heroicSkill.Active = false;
        _blank.Active = false;
        _heroicSkillName.Text = "";
        _character.Texture = null;
        // Goes with the dropped texture: if the id stayed, showing the same hero again would skip
        // the load and leave the picture empty.
        _shownId = 0;
    }

    public void SetHeroicSkillEnable(bool enable) => _invalidFilter.Active = !enable;

    /// <param name="charaId">Below 1 for none.</param>
    public void SetHeroicSkillInfo(int charaId)
    {
        var card = charaId > 0 ? daExpansion.GetCardInfo(charaId) : null;
        if (card is null || DataManager.heroicSkill.GetActiveHeroicSkill(card) is not { } skill)
        {
            // Clear also hides the empty plate, so the plate has to be switched on after it.
            Clear();
            _blank.Active = true;
            return;
        }
        (_blank.Active, _heroicSkill.Active, _heroicSkillName.Text) = (false, true, skill.name);
        LoadCharaTexture(card);
        SetAppeal(card);
    }

    void LoadCharaTexture(CardInfo card)
    {
        // Stores the new id while passing it on, so a repeated call for the same hero loads
        // nothing.
        if (card.ID != _shownId)
            HeroicSelectItem.LoadCharaTex(_character, _shownId = card.ID);
    }

    void SetAppeal(CardInfo card)
    {
        var battle = DataManager.clientData.battleType;
        // Needs both a tower battle and a hero with a tower ability.
        _nullTowerAppeal.Active = battle == ClientData.BattleType.Tower && card.IsTowerAbility(is_hero: true);
        if (battle == ClientData.BattleType.Uzu)
            PartyCharaItem.CheckEventAbilityUzu(card, _nullStatus, _character, _nullUzuAppeal, null, _baseDecoSprite);
        _nullUzuAppeal.Active = false;
    }
}
