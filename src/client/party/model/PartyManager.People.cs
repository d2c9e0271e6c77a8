/*
 * Builds lists of distinct names from the members' character data and translates positions in them
 * to names. A Create method fills its field only while that is null, so the first members given
 * decide the list; the Get methods pass MemberList and return the result. Positions therefore hold
 * for one model only, which is why the filter settings store names.
 */
namespace Veylorn;

// The voices, illustrators and homes of the player's cards. Each list is made once for a model, from its own cards unless
// a screen has given others before.
public sealed partial class PartyManager
{
    List<string>? _voiceActorList, _graphicDesignerList, _charaHomeList;

    public int CharaHomeNum => GetCharaHomeList().Count;

    public void CreateVoiceActorList(List<MemberData> members) => _voiceActorList ??= Names(members, chara => chara.voice_artist);
    public void CreateGraphicDesignerList(List<MemberData> members) => _graphicDesignerList ??= Names(members, chara => chara.illustrator);

    /// <summary>
    /// Sorted by home id before the names are looked up, so the names follow id order, not the
    /// alphabet. An unknown id yields "" and drops out.
    /// </summary>
    public void CreateCharaHomeList(List<MemberData> members) => _charaHomeList ??=
        [.. Characters(members).OrderBy(chara => chara.home).Select(HomeNameOf).Where(name => name != "").Distinct()];

    public List<string> GetVoiceActorList()
    {
        CreateVoiceActorList(MemberList);
        return _voiceActorList!;
    }

    public List<string> GetGraphicDesignerList()
    {
        CreateGraphicDesignerList(MemberList);
        return _graphicDesignerList!;
    }

    public List<string> GetCharaHomeList()
    {
        CreateCharaHomeList(MemberList);
        return _charaHomeList!;
    }

    static string HomeNameOf(charaParameter chara) => DataManager.home.find(chara.home)?.name ?? "";
    static IEnumerable<charaParameter> Characters(List<MemberData> members) => members.Select(member => member.charaParam).OfType<charaParameter>();

    static List<string> Names(List<MemberData> members, Func<charaParameter, string> name) =>
        [.. Characters(members).Select(name).Where(text => !string.IsNullOrEmpty(text)).Distinct().Order(StringComparer.CurrentCulture)];

    /// <summary>
    /// Every tab but Filter_Voice gets the illustrators, so check the tab before calling.
    /// </summary>
    List<string> PeopleOf(FilterCategoryType tab) => tab == FilterCategoryType.Filter_Voice ? GetVoiceActorList() : GetGraphicDesignerList();

    /// <summary>
    /// A position outside the list becomes null, which OfType drops.
    /// </summary>
    IEnumerable<string> NamesAt(FilterCategoryType tab, List<int> positions) => positions.Select(PeopleOf(tab).ElementAtOrDefault).OfType<string>();
}
