/*
 * Names the corners of stroked lines; SvgPicture parses "stroke-linejoin" into them.
 */
namespace ContentBuilder.Vectors;

public enum LineJoin { Miter, Round, Bevel }
