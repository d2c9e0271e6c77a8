/*
 * Fills a hero's card from his newest quest. InitNormalItem and InitLargeItem both call
 * Initialize, which settles the state, texts and buttons, and then add their own pictures. The
 * stored quest also serves the taps: one jumps to it, the other shows the full text of what locks
 * it.
 */
namespace Veylorn;

/// <summary>A hero's story: where it stands, what its next quest brings, and whether that can be played.</summary>
public sealed class SelectMainStoryItem : Component
{
    public enum DispType { ActiveQuest, CloseInfo, NotReleased, Complete }

    static readonly Color[] _heroColor =
        [new(0.45f, 0.6f, 0.85f), new(0.95f, 0.9f, 0.75f), new(0.75f, 0.55f, 0.85f), new(0.95f, 0.75f, 0.3f), new(0.45f, 0.8f, 0.75f), new(0.9f, 0.5f, 0.45f)];

    [Ui(Optional = true)] Picture[] _charaTexture;
    [Ui(Optional = true)] Picture? _bgTexture;
    [Ui] Picture _emblemTexture;
    [Ui] Sprite _ground;
    [Ui] Label _labelMainName, _labelCapter, _labelPrereqInfo;
    [Ui] StoryBonusIcon _nullBonusIcon;
    [Ui] SceneObject _nullGoButton, _nullCloseInfo, _nullNotReleased, _nullComplete;

    int _heroType;
    QuestDigest? _digest;

    void Initialize(int heroType, QuestDigest? digest)
    {
        (_heroType, _digest) = (heroType, digest);
        // Null both without a quest and with a finished one, since a missing answer is not equal
        // to false. The card then shows Complete or NotReleased.
        var next = digest?.IsV3Finished() == false ? digest : null;
        var type = next is not null ? DataManager.quest.isPlayable(next) ? DispType.ActiveQuest : DispType.CloseInfo
            : DataManager.quest.V3MainConstantData.IsMainStoryComplete(heroType) ? DispType.Complete
            : DispType.NotReleased;
        // Until another hero's story opens it, its town would show no such quest.
        if (next is not null && !DataManager.quest.isActive(next))
            type = DispType.CloseInfo;
        // When the newest quest is finished and the story is not, the chapter and episode come
        // from the next delivery, if there is one.
        var coming = type == DispType.NotReleased && digest is not null ? DataManager.questTree.masterData.GetNextDeliverData(heroType) : null;
        var (story, episode) = (next?.story ?? coming?.story, next?.episode ?? coming?.episode);

        _labelMainName.Text = daQuest.GetHeroStory(heroType, digest?.accompany_hero ?? false);
        // A missing number fails the comparison and leaves the label empty; story 7 and episode 2
        // give 第7章 第2話.
        _labelCapter.Text = story > 0 && episode > 0 ? $"第{story}章 第{episode}話" : "";
        // The card is too narrow for a whole title, which would else break inside its number.
        _labelPrereqInfo.Text = "【開放条件】\n" + LockText(storyInfoOnly: true).Replace("篇 ", "篇\n");
        // Takes the second entry of the list; a missing or shorter list gives null, which hides
        // the icon.
        _nullBonusIcon.SetRewardItem(next?.reward_data_list?.ElementAtOrDefault(1));
        _emblemTexture.ShowHeroSymbol(heroType);
        // Six colours, so the hero type must lie between 0 and 5.
        _ground.Color = _heroColor[heroType];
        // A completed story keeps its button, and the tap then passes on the finished quest, or
        // null, which the jump ignores.
        _nullGoButton.Active = type is DispType.ActiveQuest or DispType.Complete;
        (_nullCloseInfo.Active, _nullNotReleased.Active, _nullComplete.Active) = (type == DispType.CloseInfo, type == DispType.NotReleased, type == DispType.Complete);
    }

    /// <summary>The quests that are being waited for; when none of them was ever entered, the first.</summary>
    string LockText(bool storyInfoOnly) => _digest is null ? ""
        : _digest.GetStoryLockText(storyInfoOnly) is { Length: > 0 } text ? text
        : DataManager.quest.findDigest(DataManager.questRoute.masterData.GetQuestRouteData(_digest.quest_id)?.must_reachi_1 ?? 0) is { } way
            ? $"「{way.GetEpisodeTitle()}」{(storyInfoOnly ? "" : "過關")}"
            : "";

    public void InitNormalItem(int heroType, QuestDigest? digest)
    {
        // Has to run first, because the lines below read the hero and quest it stores.
        Initialize(heroType, digest);
        var hero = DataManager.quest.V3MainConstantData.ShowV2CharaTexture(_heroType) ? daQuest.GetHeroV2CharaID(_heroType) : daQuest.GetHeroCharaID(_heroType);
        // A hero alone takes the first slot. With a companion that slot gets 0, and the faces of
        // hero 0 and of this hero fill the second and third.
        int[] faces = _digest is { accompany_hero: true } ? [0, daQuest.GetHeroCharaID(0), hero] : [hero, 0, 0];
        foreach (var (slot, face) in _charaTexture.Zip(faces))
            slot.SetCharaFaceTexture(face);
    }

    public void InitLargeItem(int heroType, QuestDigest? digest, string bgTexName)
    {
        Initialize(heroType, digest);
        _bgTexture?.LoadTextureFromBundle("Common", bgTexName);
    }

    void OnSelectItem()
    {
        Sfx.Play("SE_FIX");
        MainStorySelectManager.JumpToV3MainQuest(_digest);
    }

    void OnSelectDetail()
    {
        Sfx.Play("SE_TOUCH");
        MainStorySelectManager.Instance!.ShowCloseDetailDialog(LockText(storyInfoOnly: false));
    }
}
