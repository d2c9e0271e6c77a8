/*
 * Reads the engine's and the client's source as text and fails where a check that sees only the
 * reference is put to a member whose object may have been destroyed. A first pass gathers the
 * types that end themselves and the members whose object is ended and left in place; only when it
 * is through can a second pass judge the checks. Regular expressions find the places, and
 * reflection over the built assemblies tells which member a written name means.
 */
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;

namespace Veylorn.Tests;

/// <summary>
/// A destroyed object equals null by <c>==</c> and is false in a test, but <c>??=</c>, <c>??</c> and patterns look only at the
/// reference: a window kept by <c>??=</c> that ends when it is closed opens once and never again.
/// </summary>
public sealed partial class EndedObjectTests
{
    /// <summary>
    /// Declared members only: Lineage walks the base types itself, which also reaches their private
    /// members.
    /// </summary>
    const BindingFlags Own = BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
    const string Declaration = @"\b(?:class|struct|record|interface) (?<type>\w+)";

    /// <summary>
    /// Source text names a generic type without the backtick and arity that reflection adds, so the
    /// key is cut there. A name nobody declares gives an empty group, not an exception.
    /// </summary>
    static readonly ILookup<string, Type> Types = new[] { typeof(EngineObject).Assembly, typeof(DataManager).Assembly }
        .SelectMany(static assembly => assembly.GetTypes()).ToLookup(static type => type.Name.Split('`')[0]);

    /// <summary>An object that ends itself, or a member whose object another one ends.</summary>
    [GeneratedRegex(Declaration + @"|(?<![\w.]|void )(?:Object\.Destroy(?:Now)?\(|Destroy(?:Now)?\(\))|(?<![\w.\])])(?<held>[\w.]+?)[!?]?(?:\.Object)?\.Destroy(?:Now)?\(")]
    private static partial Regex Endings { get; }

    /// <summary>
    /// The path sits in a lookbehind, so the match begins at the space after it and its trimmed
    /// value is just the operator, such as ??=. A pattern that opens with IsDestroyed does ask the
    /// object and is let through.
    /// </summary>
    [GeneratedRegex(Declaration + @"|(?<=(?<![\w.\])!?])(?<held>[\w.!?]+?)(?:[!?]?\.Object)?)\s+(?:\?\?=?|is (?:not )?(?:null|\{(?! IsDestroyed)))")]
    private static partial Regex Blind { get; }

    [Fact]
    public void What_ends_before_its_holder_is_asked_whether_it_lives()
    {
        var source = Path.Combine(Path.GetDirectoryName(ThisFile())!, "../../src");
        var files = new[] { "engine", "client" }.SelectMany(part => Directory.GetFiles(Path.Combine(source, part), "*.cs", SearchOption.AllDirectories))
            .Select(static file => (Name: Path.GetFileName(file), Text: File.ReadAllText(file))).ToArray();

        HashSet<Type> mortal = [];
        HashSet<MemberInfo> left = [];
        foreach (var (_, text) in files)
            foreach (var (match, within) in Find(Endings, text))
                if (match.Groups["held"] is not { Success: true, Value: var held })
                    mortal.Add(within[0]);
                else if (Resolve(held, within) is { } member && !IsReplaced(member, text, match.Index))
                    left.Add(member);

        // A type is mortal through its bases too, but a member typed as the base is not reported
        // because a descendant ends itself. The query is lazy and runs in the Join below.
        var faults = from file in files
                     from use in Find(Blind, file.Text)
                     let member = Resolve(use.Match.Groups["held"].Value, use.Within)
                     where member is not null && (left.Contains(member) || Lineage(Held(member)).Any(mortal.Contains))
                     let line = file.Text.AsSpan(0, use.Match.Index).Count('\n') + 1
                     select $"{file.Name}:{line} takes a destroyed {member.Name} for a living one. Write if (!{member.Name}), not {use.Match.Value.Trim()}";
        var found = string.Join('\n', faults);
        Assert.True(found == "", found);
    }

    static string ThisFile([CallerFilePath] string file = "") => file;

    /// <summary>
    /// Within lists the types declared so far in the text, the latest first; braces are not
    /// tracked. The same list is handed out each time and goes on growing, so it has to be used
    /// before the next match is asked for. Matches ahead of the first known type are dropped, hence
    /// within[0] exists.
    /// </summary>
    static IEnumerable<(Match Match, List<Type> Within)> Find(Regex what, string text)
    {
        List<Type> within = [];
        foreach (Match match in what.Matches(text))
            if (match.Groups["type"] is { Success: true, Value: var name })
                within.InsertRange(0, Types[name]);
            else if (within.Count > 0)
                yield return (match, within);
    }

    /// <summary>Whether the rest of the method gives the member another value.</summary>
    static bool IsReplaced(MemberInfo member, string text, int from) =>
        Regex.IsMatch(text[from..].Split("\n\n")[0], $@"\b{member.Name}\b[^;=]*[^;=!<>]=[^=>]");

    /// <summary>
    /// The first name is sought in the surrounding types, each later one in the type its
    /// predecessor holds. For Window.Current, if no member is called Window, the search moves to
    /// the type of that name and finds Current there. A path that leads to no member gives null.
    /// </summary>
    static MemberInfo? Resolve(string path, List<Type> within)
    {
        MemberInfo? found = null;
        foreach (var name in path.Split(['.', '!', '?'], StringSplitOptions.RemoveEmptyEntries))
            if ((found is null ? within : [Held(found)]).Select(type => Member(type, name)).FirstOrDefault(static member => member is not null) is { } member)
                found = member;
            else if (found is null)
                within = [.. Types[name]];
            else
                return null;
        return found;
    }

    static MemberInfo? Member(Type type, string name) => Lineage(type)
        .SelectMany(at => at.GetMember(name, MemberTypes.Field | MemberTypes.Property, Own)).FirstOrDefault();

    static Type Held(MemberInfo member) => member is FieldInfo field ? field.FieldType : ((PropertyInfo)member).PropertyType;

    /// <summary>
    /// Generic types are reduced to their definition, the form in which the assemblies list them,
    /// so that a closed one is found in the set of mortal types.
    /// </summary>
    static IEnumerable<Type> Lineage(Type? type)
    {
        for (; type is not null; type = type.BaseType)
            yield return type.IsGenericType ? type.GetGenericTypeDefinition() : type;
    }
}
