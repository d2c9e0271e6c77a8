/*
 * Shows the present found for the character and a button to a quest that yields it. Fill settles
 * the quest and whether it can be played now; OnTapGo only passes both on to the panel.
 */
namespace Veylorn;

/// <summary>The present that the character likes best, with the way to where it is found.</summary>
public sealed class CharaFavoritePresent : CharaDetailBase
{
    [Ui] CommonItemIcon _itemIcon;
    [Ui] SceneObject _spriteIconObj;
    [Ui] Label _presentName;
    [Ui] Button _goButton;

    QuestDigest? _questDigest;
    bool _isQuestPlayable;

    protected override bool Fill(charaParameter chara)
    {
        // Looked up by the id that getSrcOrOwnCharaId returns, not directly by the card's own.
        var present = DataManager.headquarters.belovedItem.GetBelovedItemInfoByCharaId(DataManager.chara.getSrcOrOwnCharaId(chara.cid));
        (_spriteIconObj.Active, _itemIcon.Object.Active) = (present is null, present is not null);
        _presentName.Text = present is null ? "無" : DataManager.item.GetName(present.item_id);
        if (present is not null)
            _itemIcon.Initialize(TreasureKind.item, present.item_id, Places.pictures, Places.pictures.GetDummyIconTex(), forceAssignIconName: false);

        // Null when this menu allows no jump, there is no present, or its quest id is not above 0.
        // The button is then hidden, on which OnTapGo relies; a quest that cannot be played only
        // turns it grey.
        _questDigest = CharaInfo.IsAbleQuestJump(MenuType) && present?.GetAvailableQuest() is > 0 and var questId ? DataManager.quest.findDigest(questId) : null;
        _isQuestPlayable = _questDigest is not null && CharaQuestText.IsPlayable(_questDigest);
        (_goButton.Object.Active, _goButton.NormalColor) = (_questDigest is not null, _isQuestPlayable ? Color.White : Grey);
        _goButton.UpdateColor();
        return true;
    }

    void OnTapGo()
    {
        PlaySE("SE_FIX");
        _panelParent.SelectGoToPresentQuest(_isQuestPlayable, _questDigest!);
    }
}
