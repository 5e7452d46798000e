/*
 * Names the ends of open lines; SvgPicture parses "stroke-linecap" into them.
 */
namespace ContentBuilder.Vectors;

public enum LineCap { Butt, Round, Square }
