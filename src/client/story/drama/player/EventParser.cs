/*
 * Builds the cast and the list of sections, from text through ParseData or from a record through
 * ParseDataArray. Both add characters with AddToCast, open sections with AddQuest and turn split
 * fields into events with ReadLine. They differ in strictness: the text reader logs a malformed
 * line and goes on, while a bad number in a record throws and ends the reading. TryRead turns that
 * exception into null. Once built, the parser is asked for sections by index or by name.
 */
using System.Diagnostics.CodeAnalysis;

namespace Veylorn;

/// <summary>Reads a drama, as a text or as the server's record, into its cast and its sections. Lines are "name,id,text,L|C|R,window[,voice]".</summary>
public sealed partial class EventParser
{
    /// <summary>
    /// A "\r\n" pair leaves an empty piece between its two characters, which the split removes.
    /// </summary>
    static readonly char[] Delimiters = ['\r', '\n'];

    /// <summary>
    /// Max stands for the time before the first header, when other lines are passed over without a
    /// message.
    /// </summary>
    enum DataType { CharacterData, QuestData, Max }

    public const string Empty = "empty", Narrator = "null";

    public readonly List<int> _charaList = [];
    readonly List<QuestData> _questList = [];
    /// <summary>
    /// Holds only characters whose picture name ends in a number after its first underscore.
    /// IsSameCharacter takes any other id as its own base: if 205 has the base 101, then 205 and
    /// 101 are the same person although 101 has no entry.
    /// </summary>
    readonly Dictionary<int, int> _baseCharaList = [];
    int _dramaID, _chapter;

    /// <exception cref="FormatException">The drama's id is no number.</exception>
    public EventParser(string? text) => ParseData(text ?? "");

    /// <exception cref="FormatException">An id or a window is no number.</exception>
    public EventParser(daDrama record) => ParseDataArray(record);

    /// <summary>Null, and a line in the log, for a script that can't be read.</summary>
    public static EventParser? TryRead(Func<EventParser> read)
    {
        // The constructor has to run inside the delegate, or its exception would be thrown before
        // this try begins. Exceptions other than FormatException pass through.
        try
        {
            return read();
        }
        catch (FormatException e)
        {
            DebugUtils.LogError(e.Message);
            return null;
        }
    }

    public List<int> GetCharaList() => _charaList;
    public int GetDramaID() => _dramaID;
    public int GetChapterID() => _chapter;
    public int GetQuestNum() => _questList.Count;
    /// <summary>
    /// Gives -1 for an unknown name, and the first section if several share one.
    /// </summary>
    public int GetQuestIndex(string name) => _questList.FindIndex(section => section._tag == name);
    public string GetQuestName(int index) => _questList.ElementAtOrDefault(index)?._tag ?? "";
    /// <summary>
    /// An index out of range, including the -1 of an unknown name, gives a new section without
    /// lines. It is not in the list, so events added to it are not kept.
    /// </summary>
    public QuestData GetQuestData(int index) => _questList.ElementAtOrDefault(index) ?? new(Empty);
    public QuestData GetQuestData(string name) => GetQuestData(GetQuestIndex(name));
    public bool IsQuestExist(string name) => GetQuestIndex(name) >= 0;
    public bool IsCharaContained(int id) => _charaList.Contains(id);

    public QuestData AddQuest(string tag)
    {
        _questList.Add(new(tag));
        return _questList[^1];
    }

    /// <summary>Two pictures of one person, such as a smile and a frown.</summary>
    public bool IsSameCharacter(int a, int b) =>
        (_baseCharaList.ContainsKey(a) || _baseCharaList.ContainsKey(b)) && _baseCharaList.GetValueOrDefault(a, a) == _baseCharaList.GetValueOrDefault(b, b);

    /// <summary>
    /// A comma is a separator wherever it stands, so the spoken text must not contain one.
    /// </summary>
    public static bool IsGetSplitDrama(string? line, [NotNullWhen(true)] out string[]? fields) =>
        (fields = string.IsNullOrEmpty(line) ? null : line.Split(',')) is { Length: 5 or 6 };

    void ParseData(string text)
    {
        var state = DataType.Max;
        // The number counts from 0 and leaves out empty lines, so it can be lower than the line's
        // place in an editor.
        foreach (var (number, line) in text.Split(Delimiters, StringSplitOptions.RemoveEmptyEntries).Index())
        {
            if (line == "<END>")
                return;
            if (line.Contains("<DramaID="))
                _dramaID = Number(HeaderValue(line), line);
            else if (line.Contains("<QuestData="))
            {
                AddQuest(HeaderValue(line));
                state = DataType.QuestData;
            }
            else if (line == "<CharacterData>")
                state = DataType.CharacterData;
            else if (state != DataType.Max && !(state == DataType.QuestData ? ReadSectionLine(line, number) : ReadCastLine(line)))
                DebugUtils.LogError($"Invalid line at: {number}, str = {line}");
        }

        // Takes what follows the first "=" without the closing character: "<DramaID=12>" gives
        // "12". If nothing is left the value is empty, which makes Number throw for a drama's id
        // but is accepted as a section's tag.
        static string HeaderValue(string line) => line[(line.IndexOf('=') + 1)..] is [.. var value, _] ? value : "";
    }

    bool ReadSectionLine(string line, int number)
    {
        // Both numbers are tested here so that ReadLine, which throws on a bad one, can't end the
        // whole reading.
        if (!IsGetSplitDrama(line, out var fields) || !IsNumber(fields[1], out int id) || !IsNumber(fields[4], out int _))
            return false;
        // The cast has to come before the sections, or its characters are not known yet. Ids below
        // 1 and the narrator need no entry.
        if (id >= 1 && fields[0] != Narrator && !IsCharaContained(id))
        {
            DebugUtils.AssertionFailed($"Character not found in the list! id = {id}");
            DebugUtils.LogError($"Character not found in the list: id = {id}, line = {number}, str = {line}");
        }
        else
            _questList[^1].AddEvent(ReadLine(fields, line, withVoice: true));
        // Also true for an unknown character: that line is left out but already logged, and false
        // would make ParseData report it again.
        return true;
    }

    bool ReadCastLine(string line)
    {
        if (line.Split(',') is not [_, var second, var picture] || !IsNumber(second, out int id))
            return false;
        AddToCast(id, picture);
        return true;
    }

    void AddToCast(int id, string picture)
    {
        // The first entry of an id wins; a later one changes neither the list nor its base.
        if (IsCharaContained(id))
            return;
        _charaList.Add(id);
        // Splits at the first underscore only: "a_101" gives the base 101, while "a_101_2" leaves
        // "101_2", which is no number, and so gives none.
        if (picture.Split('_', 2) is [_, var rest] && IsNumber(rest, out int baseId))
            _baseCharaList[id] = baseId;
    }

    void ParseDataArray(daDrama record)
    {
        // Without a cast nothing is read, and the ids stay 0.
        if (record.charaList is not { Length: > 0 } cast)
            return;
        (_dramaID, _chapter) = (record.dramaID, record.chapter);
        foreach (var (index, entry) in cast.Index())
            if (entry?.Split(',') is [_, var id, var picture, ..])
                AddToCast(Number(id, entry), picture);
            else
                DebugUtils.AssertionFailed($"Invalid drama data! (CharaList) idx = {index}, line = {entry}");

        if (record.opening is { Length: > 0 })
            ReadSection($"{_chapter}", record.opening, withVoice: true, (index, line) => $"(Opening) idx = {index}, line = {line}");
        if (record.ending is { Length: > 0 })
            ReadSection($"{_chapter}E", record.ending, withVoice: false, (index, line) => $"(Ending) idx = {index}, line = {line}");
        // Counts only the scenes that exist, so tags have no gaps: in chapter 12, if the second of
        // three scenes is null, the others become "12B0" and "12B1". Log messages give the scene's
        // place in the record instead.
        var count = 0;
        foreach (var (scene, lines) in (record.battle ?? []).Index())
            if (lines is not null)
                ReadSection($"{_chapter}B{count++}", lines, withVoice: false, (index, line) => $"(Battle) chap = {scene}, line = {index}, txt = {line}");
    }

    /// <summary>
    /// Unlike ReadSectionLine, this does not check speakers against the cast.
    /// </summary>
    void ReadSection(string tag, string[] lines, bool withVoice, Func<int, string, string> describe)
    {
        var section = AddQuest(tag);
        foreach (var (index, line) in lines.Index())
            if (IsGetSplitDrama(line, out var fields))
                section.AddEvent(ReadLine(fields, line, withVoice));
            else
                DebugUtils.AssertionFailed("Invalid drama data! " + describe(index, line));
    }

    // One line feed on every system: the typing counts characters.
    static EventItem ReadLine(string[] fields, string line, bool withVoice) => new(
        Number(fields[1], line), fields[0], fields[2].Replace("<br>", "\n"), GetCharaPosType(fields[3]), (Window_CommandType)Number(fields[4], line),
        withVoice && fields.Length == 6 ? fields[5].ReplaceLineEndings("") : "");

    /// <summary>
    /// The FormatException is what TryRead catches, so a new check that should reject a script has
    /// to throw the same type.
    /// </summary>
    static int Number(string field, string line) =>
        IsNumber(field, out int number) ? number : throw new FormatException($"Invalid drama data! \"{field}\" is no number, line = {line}");
}
