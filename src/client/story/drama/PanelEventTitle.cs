/*
 * Shows a title over artwork from an asset bundle. Create starts the load, SetTitle or
 * SetTitleData writes the texts, and the owner polls IsTitleReady before PlayEventTitle and
 * IsTitleDone after it. The state goes from Loading through LoadDone, Playing and Wait to Done,
 * with OnFrame driving the steps after Playing. The title does not remove itself; that is left to
 * its owner.
 */
namespace Veylorn;

/// <summary>The title of a story, on its hero's artwork and with the hero's jingle.</summary>
public sealed class PanelEventTitle : Component
{
    /// <summary>
    /// The values serve as indices into _questTypeTag, so the nodes there must keep this order.
    /// </summary>
    public enum TagType { Chara, Champagin, Main, Quest, Event, Side, Conquest, Max }
    public enum TitleState { Loading, LoadDone, Playing, Wait, Done, Max }

    const string _bundlePath = "Bundle/EventTitle";
    const float ReadingTime = 2;

    static readonly string[] Jingles =
    [
        "JINGLE_CHAPTER_YURI", "JINGLE_CHAPTER_SEIOTO", "JINGLE_CHAPTER_KENJA", "JINGLE_CHAPTER_KOTO", "JINGLE_CHAPTER_SEIREI",
        "JINGLE_CHAPTER_KYURYO", "JINGLE_CHAPTER_QX4",
    ];

    [Ui] SceneObject _nullBG, _nullTitle;
    [Ui] ClipPlayer _titleAnim;
    [Ui] Label _txtChapter, _txtDramaTitle;
    [Ui] SceneObject[] _questTypeTag;

    TitleState _state = TitleState.Max;
    int _heroId;
    float _counter;

    public static PanelEventTitle Create(SceneObject parent, int heroId)
    {
        var title = Resources.Instantiate<PanelEventTitle>("2D/Prefab/Event/StoryTitle/Panel_EventTitle_Common", parent)!;
        title.CreateTitle(heroId);
        return title;
    }

    public bool IsTitleReady() => _state == TitleState.LoadDone;
    public bool IsTitleDone() => _state == TitleState.Done;

    void CreateTitle(int heroId)
    {
        (_heroId, _state) = (Math.Max(heroId, 0), TitleState.Loading);
        // Hero 3 asks for "EventTitle_03"; a negative id has already become 0.
        AssetBundleManager.Get().LoadRequest(typeof(SceneObject), _bundlePath, $"EventTitle_{_heroId:D2}", AssetBundleManager.ePriority.High, (_, artwork) =>
        {
            // The panel may have been destroyed before the bundle arrives.
            if (!this)
                return;
            ((SceneObject)artwork.assetObject).Clone(_nullBG).SetLayer(Object.Layer);
            _state = TitleState.LoadDone;
        });
    }

    public void SetTitle(QuestDigest digest)
    {
        var episode = DataManager.episode.getEpisodeDesc(digest.quest_id);
        // The step counts from 0, so step 0 reads 第1話. Without an episode both texts are empty.
        var number = episode is null ? "" : $"第{episode.step + 1}話";
        var numbered = episode is null ? "" : $"{episode.name} {number}";
        // Main quests of version 3 and later versions bring their own episode title, older ones
        // show the episode's name and number, and a campaign shows the number alone.
        var (caption, tag) = digest.type switch
        {
            QuestType.Chara => (episode?.name, TagType.Chara),
            QuestType.Campaign => (number, TagType.Champagin),
            QuestType.Main => (digest.v3 || digest.qversion > 3 ? digest.GetEpisodeTitle() : numbered, TagType.Main),
            QuestType.Event => (DataManager.cover.isPlayable ? DataManager.gameinfo.cover!.name : "", TagType.Event),
            QuestType.Side => (numbered, TagType.Side),
            QuestType.Universe or QuestType.XwrUniverse => (UniverseQuestData.GetDramaTitle(digest.type), TagType.Event),
            _ => ("", TagType.Quest),
        };
        Show(caption ?? "", digest.name, tag);
    }

    public void SetTitle(ConquestParam conquestParam) => Show("", conquestParam.drama_title, TagType.Conquest);

    public void SetTitleData(string caption, string titleTxt) => Show(caption, titleTxt, TagType.Event);

    void Show(string caption, string title, TagType tag)
    {
        (_txtChapter.Text, _txtDramaTitle.Text) = (caption, title.Replace(DramaText.HeroMark, DramaText.HeroName()));
        // Shows the node whose index is the tag and hides the others; they sit at 42 with a
        // caption and at 27 without.
        foreach (var (index, node) in _questTypeTag.Index())
            (node.Active, node.LocalY) = (index == (int)tag, caption == "" ? 27 : 42);
    }

    public void PlayEventTitle()
    {
        if (!IsTitleReady())
            return;
        _nullBG.Active = _nullTitle.Active = true;
        // The jingles cover heroes 0 to 6; a higher id gets its title without one.
        if (_heroId < Jingles.Length)
            Sfx.Play(Jingles[_heroId]);
        _state = TitleState.Playing;
    }

    void SkipTitle()
    {
        // Has an effect only in Wait, so the clip itself cannot be cut short.
        if (_state == TitleState.Wait)
            _state = TitleState.Done;
    }

    protected override void OnFrame()
    {
        // Once the clip has ended, the title stays for two more seconds unless SkipTitle ends it
        // sooner.
        if (_state == TitleState.Playing && !_titleAnim.IsPlaying())
            _state = TitleState.Wait;
        else if (_state == TitleState.Wait)
        {
            _counter += Time.Delta;
            if (_counter > ReadingTime)
                _state = TitleState.Done;
        }
    }
}
