/*
 * Reads an XML file into sets of attributes, keyed by element name, from top to bottom. Because a
 * style can only copy one that is already stored, the order in the file matters. Faults are
 * gathered in Problems instead of being thrown, and a file that doesn't exist gives an empty set
 * without a problem.
 */
using System.Xml;
using System.Xml.Linq;

namespace Veylorn.Engine;

/// <summary>Named sets of attributes, from content/ui/styles.xml. A style may begin as a copy of an earlier one.</summary>
sealed class Styles
{
    readonly Dictionary<string, Dictionary<string, string>> _sets = [];

    public List<TemplateProblem> Problems { get; } = [];

    public IEnumerable<string> Names => _sets.Keys;

    public IReadOnlyDictionary<string, string>? Find(string name) => _sets.GetValueOrDefault(name);

    public static Styles Read(string file)
    {
        var styles = new Styles();
        if (!File.Exists(file))
            return styles;
        var name = Path.GetFileName(file);
        try
        {
            // SetLineInfo is what lets Line report a real line; without it the number would be 0.
            foreach (var element in XDocument.Load(file, LoadOptions.SetLineInfo).Root!.Elements())
            {
                var set = new Dictionary<string, string>();
                if (element.Attribute("like") is { } like)
                {
                    // The copy is made first, so the style's own attributes below override it and
                    // the other style stays as it was.
                    if (styles.Find(like.Value) is { } other)
                        set = new(other);
                    else
                        styles.Problems.Add(new(name, Line(element), $"style \"{like.Value}\" is not known here; it must come before \"{element.Name}\""));
                }
                foreach (var attribute in element.Attributes())
                    if (attribute.Name != "like")
                        set[attribute.Name.LocalName] = attribute.Value;
                styles._sets[element.Name.LocalName] = set;
            }
        }
        catch (XmlException e)
        {
            // The whole file is parsed before the loop starts, so malformed XML leaves no styles
            // at all, only this problem.
            styles.Problems.Add(new(name, e.LineNumber, e.Message));
        }
        return styles;
    }

    public static int Line(XObject at) => ((IXmlLineInfo)at).LineNumber;
}
